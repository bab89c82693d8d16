/*
 * Describes an event whose bonuses come from JSON, and passes them on to the rules as modifiers
 * and to the windows by kind.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>An event that gives more experience for looking after animals.</summary>
public class XpEvent : VOEventTemplate
{
    [JsonProperty] public List<IEventXpBonus>? XpBonuses { get; set; }

    public string Description => Loca.Get($"{Id}_desc");
    public override EventButtonType EventButtonType => EventButtonType.TimedEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon("icon_level");

    /// <summary>
    /// A missing list gives an empty sequence, so callers need no null check.
    /// </summary>
    public IEnumerable<T> GetXpBoniOfType<T>() where T : IEventXpBonus => XpBonuses?.OfType<T>() ?? [];

    /// <summary>
    /// "with" makes a copy, so the guild mark never changes the modifier that the bonus itself
    /// returns.
    /// </summary>
    public override IEnumerable<Modifier> GetModifiers(bool active) =>
        GetXpBoniOfType<IEventXpBonus>().Select(bonus => bonus.Modifier with { OfGuild = IsGuildEvent });
}
