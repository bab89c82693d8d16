/*
 * Describes an experience bonus for animal needs and answers how much it brings. The static
 * methods turn animals into pairs of species and enclosure and ask the current modifiers, which
 * cover more than a single bonus; BonusApplies asks only this one. Housed serves both, so they
 * agree on where an animal lives.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>More experience for what animals need. What it does not name, it does not ask for.</summary>
public class AnimalNeedXpBonus : VOEventXpBonus
{
    /// <summary>
    /// Null stands for all needs: the icon and the text's key then use the general form.
    /// </summary>
    [JsonProperty] public NeedType? Need { get; set; }
    [JsonProperty] public List<string>? AnimalIds { get; set; }
    [JsonProperty] public EnclosureType? EnclosureType { get; set; }

    /// <summary>
    /// Built anew on each access, so it follows later changes to the properties.
    /// </summary>
    public override NeedXpBonus Modifier => new(XpPercent, Need?.Key, AnimalIds, EnclosureType?.GetKey());

    /// <inheritdoc cref="ActiveModifiers.EventXp"/>
    public static int GetBonusXp(int baseXp, IEnumerable<VOAnimalTemplate> animals, NeedType need, bool guildOnly) =>
        ModifierProvider.Current.EventXp(baseXp, need.Key, animals.Select(Housed), guildOnly);

    /// <inheritdoc cref="ActiveModifiers.EventXp"/>
    public static int GetBonusXp(int baseXp, VOAnimalTemplate animal, NeedType need, bool guildOnly) =>
        GetBonusXp(baseXp, [animal], need, guildOnly);

    /// <inheritdoc cref="ActiveModifiers.EventXpPercent"/>
    public static int GetBonusXpPercent(IEnumerable<VOAnimalTemplate> animals, NeedType need, bool guildOnly) =>
        ModifierProvider.Current.EventXpPercent(need.Key, animals.Select(Housed), guildOnly);

    /// <inheritdoc cref="ActiveModifiers.EventXpPercent"/>
    public static int GetBonusXpPercent(IEnumerable<AnimalDataProvider> animals, NeedType need, bool guildOnly) =>
        GetBonusXpPercent(animals.Select(static animal => animal.Template), need, guildOnly);

    public override Sprite? GetIcon() => IconUtils.GetIcon(Need is { } need ? VOAnimalNeed.GetIcon(need) : Icons.ALL_ANIMAL_NEEDS);

    /// <summary>
    /// XpPercent includes the base, so 150 is shown as 50 percent more. Without a need or an
    /// enclosure type the key is xp_bonus_animal_need_all.
    /// </summary>
    public override string GetDescription() => EnclosureType is { } home
        ? Loca.Get($"xp_bonus_animal_enc_need_{Need?.Key ?? "all"}", "percen", $"{XpPercent - 100}", "enctype", home.GetTranslation())
        : Loca.Get($"xp_bonus_animal_need_{Need?.Key ?? "all"}", "percen", $"{XpPercent - 100}");

    public bool BonusApplies(VOAnimalTemplate animal, NeedType need)
    {
        // Goes through Housed and not straight to AllowedEnclosureType, because in the Animal
        // Hospital the bonus is judged by Rehab instead of the animal's usual enclosure.
        var (species, home) = Housed(animal);
        return Modifier.Applies(need.Key, species, home);
    }

    /// <summary>In the Animal Hospital all live alike.</summary>
    private static (string Species, string EnclosureType) Housed(VOAnimalTemplate animal) =>
        ($"{animal.Id}", (BaseParkManager.InRehab ? Features.Enclosures.EnclosureType.Rehab : animal.AllowedEnclosureType).GetKey());
}
