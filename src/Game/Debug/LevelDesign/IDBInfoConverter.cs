using Halvorn.Fennic.App.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>Reads the records of a layout, each as the kind that it says it is.</summary>
public sealed class IDBInfoConverter : JsonCreationConverter<IDBInfo>
{
    protected override IDBInfo Create(Type objectType, JObject jObject) => (string?)jObject["class_type"] switch
    {
        nameof(DBInfo) => new DBInfo(),
        nameof(EnclosureDBInfo) => new EnclosureDBInfo(),
        var other => throw new JsonSerializationException($"There is no kind of record \"{other}\"."),
    };
}
