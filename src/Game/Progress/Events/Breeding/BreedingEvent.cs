/*
 * Extends a discount event with a chance of several babies and with better chances for certain
 * colours. The animal ids and the enclosure type narrow down whom the baby bonus favours, and
 * GetModifiers turns it all into modifiers for the rules.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>An event that promises more babies at once, and colours that are rare otherwise.</summary>
public class BreedingEvent : DiscountEvent
{
    [JsonProperty] public List<string>? AnimalIds { get; set; }
    [JsonProperty] public EnclosureType? EnclosureType { get; set; }
    [JsonProperty] public int BabyAmount { get; set; }

    /// <summary>In percent.</summary>
    [JsonProperty] public int Chance { get; set; }

    [JsonProperty] public List<IAnimalVariantChanceEvent>? AnimalVariants { get; set; }

    public string Description => Loca.Get("breeding_event_desc", "chance", $"{Chance}", "amount", $"{BabyAmount}");

    public override Sprite? GetIcon() => IconUtils.GetIcon(Icons.ICON_BREEDING);

    /// <summary>
    /// Both conditions must hold. A missing id list gives null, which is not false, and so lets all
    /// animals pass; an empty list lets none pass.
    /// </summary>
    public bool BreedingBonusApplies(string animalId, EnclosureType enclosureType) =>
        AnimalIds?.Contains(animalId) != false && (EnclosureType is null || EnclosureType == enclosureType);

    /// <summary>
    /// Adds to the discounts one modifier per colour, none if the list is missing, and one for the
    /// babies that carries both restrictions.
    /// </summary>
    public override IEnumerable<Modifier> GetModifiers(bool active) =>
    [
        .. base.GetModifiers(active),
        .. (AnimalVariants ?? []).Select(static variant =>
            new VariantChance(variant.AnimalVariantId, variant.RandomChance, variant.BreedingChance)),
        new BreedingFavour(Chance, BabyAmount, AnimalIds, EnclosureType?.GetKey()),
    ];
}
