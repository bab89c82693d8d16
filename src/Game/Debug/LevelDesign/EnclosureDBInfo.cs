/*
 * Adds to the common record what only an enclosure has; EnclosureDatabaseComponent fills it.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>An enclosure that was laid out by hand, with its animals and things.</summary>
public class EnclosureDBInfo : DBInfo
{
    public string AnimalId { get; set; } = "";
    public int AnimalAmount { get; set; }
    public int Play { get; set; }
    public int Food { get; set; }
    public int Care { get; set; }
    public bool ConnectedToEntrance { get; set; }

    /// <summary>
    /// An interface can't be instantiated when read, so the converter picks the class of each
    /// element by its class_type.
    /// </summary>
    [JsonProperty(ItemConverterType = typeof(IDBInfoConverter))]
    public IDBInfo[] ContainedObjects { get; set; } = [];

    public string Cells { get; set; } = "";
    public int Extensions { get; set; }
    public bool IsBaby { get; set; }
    public int Level { get; set; }
}
