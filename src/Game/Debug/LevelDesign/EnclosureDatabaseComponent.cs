/*
 * Turns an enclosure in a layout into its record: Describe fills the common fields, then GetDBInfo
 * adds the enclosure's own and the records of the things below it.
 */
namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>An enclosure that is laid out by hand. The things in it lie below its object.</summary>
public class EnclosureDatabaseComponent : DatabaseComponent
{
    public string AnimalId { get; set; } = "";
    public int AnimalAmount { get; set; }
    public bool IsBaby { get; set; }
    public int NeedPlayDelta { get; set; }
    public int NeedFoodDelta { get; set; }
    public int NeedCareDelta { get; set; }
    public bool ConnectedToEntrance { get; set; }
    public string Cells { get; set; } = "";
    public int Extensions { get; set; }
    public int Level { get; set; }

    public override IDBInfo GetDBInfo()
    {
        var info = Describe<EnclosureDBInfo>();
        (info.AnimalId, info.AnimalAmount, info.IsBaby) = (AnimalId, AnimalAmount, IsBaby);
        (info.Play, info.Food, info.Care) = (NeedPlayDelta, NeedFoodDelta, NeedCareDelta);
        (info.ConnectedToEntrance, info.Cells, info.Extensions) = (ConnectedToEntrance, Cells, Extensions);
        // A level left at 0 is written as 1; any other is kept.
        info.Level = Level == 0 ? 1 : Level;
        // Only components of this type are gathered; a plain DatabaseComponent below the enclosure
        // is left out.
        info.ContainedObjects = [.. Object.FindAllBelow<ObjectInEnclosureDatabaseComponent>().Select(static thing => thing.GetDBInfo())];
        return info;
    }
}
