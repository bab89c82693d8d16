namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Where animals feel at home.</summary>
public enum EnclosureType
{
    Grass = 0,
    Steppe = 1,
    Forest = 2,
    Mountain = 3,
    Savanna = 4,
    Jungle = 5,
    Ice = 6,
    Water = 7,
    Terra_Forest = 8,
    Terra_Steppe = 9,
    Aqua_Fresh = 10,
    Aqua_Salt = 11,
    Nocta = 12,
    Rehab = 13,

    /// <summary>Stands for each of them where something is chosen; no enclosure has it.</summary>
    All = 14,
}
