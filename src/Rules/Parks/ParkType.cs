namespace Halvorn.Fennic.Rules.Parks;

/// <summary>The kinds of park. A player has at most one of each.</summary>
public enum ParkType
{
    Main = 0,
    Zaz = 1,
    Terra = 2,
    Savanna = 3,
    Aqua = 4,
    Ocean = 5,
    Nocta = 6,
    Ice = 7,
    Rehab = 8,
}
