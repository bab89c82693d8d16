namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>Says what a thing of a park that is laid out by hand stands for, so that the layout can be written down.</summary>
public class DatabaseComponent : SnappableObject
{
    /// <summary>The id of its template.</summary>
    public string Identifier { get; set; } = "";

    public string Type { get; set; } = "";
    public List<ContainedItem> ContainedItems { get; set; } = [];
    public List<string> IgnoreExtensions { get; set; } = [];

    public int X => (int)MathF.Round(Transform.Position.X);
    public int Y => (int)MathF.Round(Transform.Position.Y);
    public int Z => (int)MathF.Round(Transform.Position.Z);

    public virtual IDBInfo GetDBInfo() => Describe<DBInfo>();

    /// <summary>A record of any kind, with all that every thing has.</summary>
    protected T Describe<T>() where T : DBInfo, new() => new()
    {
        ObjectId = Identifier, Type = Type, CellX = X, CellY = Z, CellZ = Y, Rotation = Transform.Angles.Y,
        Scale = Transform.LocalScale.X, Items = [.. ContainedItems],
    };
}
