namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>The groups of markers on the park's map that the player can hide.</summary>
public enum FilterCategories
{
    SpecialBuilding = 0,
    Shops = 1,
    Extensions = 2,
    Grass = 3,
    Steppe = 4,
    Mountain = 5,
    Savanne = 6,
    Forest = 7,
    Jungle = 8,
    Ice = 9,
    Water = 10,
    Terra_Steppe = 11,
    Terra_Forest = 12,
    Aqua_Fresh = 13,
    Aqua_Salt = 14,
    Nocta = 15,
}
