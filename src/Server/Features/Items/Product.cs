using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>An entry of the catalogue: anything that a player can own. What a product has no use for is missing.</summary>
internal sealed record Product
{
    [JsonPropertyName("_id")] public required string Id { get; init; }
    [JsonIgnore] public string NameEn { get; init; } = "";
    [JsonIgnore] public string NameDe { get; init; } = "";

    /// <summary>Where its description stands: under its own id or under that of its kind.</summary>
    [JsonIgnore] public IReadOnlyList<string> Description { get; init; } = [];

    public required IReadOnlyList<string> Categories { get; init; }
    public required string Skin { get; init; }
    public ProductRarity Rarity { get; init; }
    public int MinLevel { get; init; }
    public IReadOnlyList<ParkType> ParkTypes { get; init; } = Enum.GetValues<ParkType>();

    /// <summary>Under which of the shop's categories the player finds it in his warehouse, if the shop doesn't sell it.</summary>
    public IReadOnlyList<string>? FilterCategories { get; init; }

    public ConstructionInfo? ConstructionInfo { get; init; }
    public ShopInfo? ShopInfo { get; init; }
    public ConvertibleInfo? ConvertibleInfo { get; init; }
    public CraftingInfo? CraftingInfo { get; init; }
    public IReadOnlyList<Entry>? ConsumableEffects { get; init; }
    public EmployeeInfo? EmployeeInfo { get; init; }
    public PremiumInfo? PremiumInfo { get; init; }
    public AvatarInfo? AvatarInfo { get; init; }

    /// <summary>The packs of cards in which it can lie.</summary>
    public IReadOnlyList<string>? InBooster { get; init; }

    /// <summary>Friends may give it to each other.</summary>
    public bool InFriendGift => InBooster?.Contains(Friendship.Pack) == true;
}
