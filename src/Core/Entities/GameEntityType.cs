namespace Halvorn.Core.Entities;

/// <summary>A kind of entity, such as animals or buildings. There is one for each name; the game derives and creates them.</summary>
public abstract class GameEntityType
{
    private static readonly Dictionary<string, GameEntityType> Types = [];

    protected GameEntityType(string type)
    {
        TypeString = type;
        if (!Types.TryAdd(type, this)) throw new InvalidOperationException($"GameEntityType {type} already exists!");
    }

    public string TypeString { get; }

    public static explicit operator GameEntityType(string s) =>
        Types.TryGetValue(s, out var type) ? type : throw new InvalidCastException($"Cannot cast {s} to GameEntityType!");

    public static implicit operator string(GameEntityType type) => type.TypeString;

    public override bool Equals(object? obj) => obj is GameEntityType type && type.TypeString == TypeString;
    public override int GetHashCode() => TypeString.GetHashCode();
    public override string ToString() => TypeString;
}
