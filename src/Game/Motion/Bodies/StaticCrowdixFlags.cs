namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>What a collidable is, for queries to choose by.</summary>
[Flags]
public enum StaticCrowdixFlags
{
    None = 0,
    Barricade = 1,
    Body = 2,
    Impassable = 4,
}
