/*
 * Holds the player's gender and the product worn at each of six places, under snake case names in
 * JSON, HairId as "hair_id". The indexer maps a place to its property, so that AvatarModule and
 * AvatarWindow can treat the places alike. The object is changed in place, and ChangeAvatarCommand
 * sends what it holds by then.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Avatars;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>The player's figure: the products that it wears.</summary>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed class VOAvatar
{
    public Gender Gender { get; set; }
    public string HairId { get; set; } = "";
    public string HeaddressId { get; set; } = "";
    public string UpperClothId { get; set; } = "";
    public string LowerClothId { get; set; } = "";
    public string ShoeId { get; set; } = "";
    public string SkinId { get; set; } = "";

    /// <summary>The product that is worn there.</summary>
    public string this[EquipmentType type]
    {
        // Skin is the default arm, so a type without an arm of its own reads SkinId too.
        get => type switch
        {
            EquipmentType.Hair => HairId,
            EquipmentType.Headdress => HeaddressId,
            EquipmentType.UpperClothes => UpperClothId,
            EquipmentType.LowerClothes => LowerClothId,
            EquipmentType.Shoes => ShoeId,
            _ => SkinId,
        };
        set
        {
            // Skin has its own case here, so a type outside the six changes nothing.
            switch (type)
            {
                case EquipmentType.Hair: HairId = value; break;
                case EquipmentType.Headdress: HeaddressId = value; break;
                case EquipmentType.UpperClothes: UpperClothId = value; break;
                case EquipmentType.LowerClothes: LowerClothId = value; break;
                case EquipmentType.Shoes: ShoeId = value; break;
                case EquipmentType.Skin: SkinId = value; break;
            }
        }
    }
}
