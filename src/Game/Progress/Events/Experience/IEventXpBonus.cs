using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>One deed for which an event gives more experience.</summary>
[JsonConverter(typeof(EventXpBonusConverter))]
public interface IEventXpBonus
{
    /// <summary>Of the usual: 150 is half as much again.</summary>
    int XpPercent { get; }

    int CalcXp(int baseXp);

    /// <summary>Only what comes on top.</summary>
    int GetBonusXp(int baseXp);

    Sprite? GetIcon();

    string GetDescription();

    /// <summary>As the rules reckon with it.</summary>
    NeedXpBonus Modifier { get; }
}
