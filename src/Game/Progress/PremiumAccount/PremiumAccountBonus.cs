/*
 * Gives each kind of bonus its icon, its texts, its comparison and its check of the park. A
 * subclass supplies a Key, from which icon and text names are made, and a Modifier, usually
 * through ModifierOf, from which amount and likeness are read.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>What all kinds of premium bonus have in common.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class PremiumAccountBonus : IPremiumAccountBonus
{
    /// <summary>
    /// The name of the concrete class, which ModifierOf also puts into the perk; renaming a
    /// subclass therefore changes its perk.
    /// </summary>
    [JsonProperty] public string Type => GetType().Name;
    [JsonProperty] public List<ParkType>? ParkTypes { get; set; }

    public virtual string Icon => $"icon_{Key}";
    public virtual string DisplayNameAndAmount => $"{DisplayAmount} {Loca.Get($"{Key}_name", "parks", GetTranslatedParks())}";
    /// <summary>
    /// A bonus without a modifier shows 0 percent.
    /// </summary>
    public virtual string DisplayAmount => $"+{StringUtils.FormatPercent(Modifier?.Percent ?? 0)}";
    public abstract PremiumBonus? Modifier { get; }

    /// <summary>What its icon and its text are named after.</summary>
    protected abstract string Key { get; }

    /// <summary>
    /// False as soon as either side lacks a modifier, so such a bonus doesn't even equal itself
    /// unless its class overrides this.
    /// </summary>
    public virtual bool Equals(IPremiumAccountBonus other) => other.Modifier is { } theirs && Modifier?.IsLike(theirs) == true;

    public virtual bool AppliesToPark(ParkType parkType) => PremiumBonus.Includes(ParkTypes, parkType);

    public string GetTranslatedParks() =>
        string.Join(", ", ParkTypes?.Select(static park => Loca.Get($"park_type_{Word(park)}_name")) ?? []);

    /// <summary>
    /// TicketOffice becomes "ticketoffice", as the text keys need it; null stays null.
    /// </summary>
    protected static string? Word(Enum? value) => value?.ToString().ToLowerInvariant();

    /// <summary>
    /// The percent comes on top of the whole: 50 raised by 20 is 120 percent of 50, which is 60.
    /// </summary>
    protected static int Raised(int amount, int percent) => (int)PercentUtil.GetPercent(amount, 100 + percent);

    protected PremiumBonus ModifierOf(Enum source, int percent, Enum? enclosureType = null) =>
        new(PremiumBonus.PerkOf(Type, $"{source}"), percent, Word(enclosureType), ParkTypes);
}
