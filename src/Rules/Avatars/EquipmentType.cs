namespace Halvorn.Fennic.Rules.Avatars;

/// <summary>What the player's figure wears, one piece of each.</summary>
public enum EquipmentType
{
    Hair = 0,
    Headdress = 1,
    UpperClothes = 2,
    LowerClothes = 3,
    Shoes = 4,
    Skin = 5,
}
