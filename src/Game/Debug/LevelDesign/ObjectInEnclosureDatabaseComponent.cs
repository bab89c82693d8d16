namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>A thing inside an enclosure that is laid out by hand. It has no height, size or contents of its own.</summary>
public class ObjectInEnclosureDatabaseComponent : DatabaseComponent
{
    public override IDBInfo GetDBInfo() =>
        new DBInfo { ObjectId = Identifier, Type = Type, CellX = X, CellY = Z, Rotation = Transform.Angles.Y };
}
