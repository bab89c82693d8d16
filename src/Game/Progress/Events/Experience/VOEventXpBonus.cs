/*
 * Keeps the percentage and does the sums for a bonus, while derived classes supply the modifier,
 * icon and text.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>The base of all bonuses on experience.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class VOEventXpBonus : IEventXpBonus
{
    [JsonProperty] public int XpPercent { get; set; }
    /// <summary>
    /// Taken from the runtime class, so a derived class reports its own name without an override.
    /// </summary>
    [JsonProperty] public string Type => GetType().Name;

    public abstract NeedXpBonus Modifier { get; }

    /// <summary>
    /// The cast cuts a fraction off instead of rounding it.
    /// </summary>
    public int CalcXp(int baseXp) => (int)PercentUtil.GetPercent(baseXp, XpPercent);

    public int GetBonusXp(int baseXp) => (int)PercentUtil.GetBonusOnly(baseXp, XpPercent);

    public abstract Sprite? GetIcon();

    public abstract string GetDescription();
}
