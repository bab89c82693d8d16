namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>Stands on whole cells, at heights of half a cell.</summary>
public class SnappableObject : AbstarctSnappableObject
{
    public override void Snap()
    {
        var place = Transform.Position;
        Transform.Position = new(MathF.Round(place.X), MathF.Round(2 * place.Y) / 2, MathF.Round(place.Z));
    }
}
