/*
 * Describes a timed event that raises the breeding chance, for one enclosure type or for all.
 * While active it hands a single modifier to the rules; otherwise it hands over none.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>An event during which more breedings succeed.</summary>
public class AddBreedingChanceEvent : VOEventTemplate
{
    /// <summary>None for all.</summary>
    [JsonProperty] public EnclosureType? EnclosureType { get; set; }

    /// <summary>The percentage points that it adds.</summary>
    [JsonProperty] public int Chance { get; set; }

    public override EventButtonType EventButtonType => EventButtonType.TimedEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon(Icons.ICON_BREEDING);

    /// <summary>
    /// No type set matches whatever is asked; otherwise the types must be equal.
    /// </summary>
    public bool BreedingBonusApplies(EnclosureType enclosureType) => EnclosureType is null || EnclosureType == enclosureType;

    /// <summary>
    /// Without an enclosure type the key is null, which carries the "for all" over to the modifier.
    /// </summary>
    public override IEnumerable<Modifier> GetModifiers(bool active) =>
        active ? [new BreedingChance(Chance, EnclosureType?.GetKey(), IsGuildEvent)] : [];
}
