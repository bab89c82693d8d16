using Halvorn.Fennic.App.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Makes the contest that "type" names. An answer with any other can't be read.</summary>
public sealed class IGuildContestConverter : JsonCreationConverter<IGuildContest>
{
    protected override IGuildContest Create(Type objectType, JObject jObject) => (string?)jObject["type"] switch
    {
        nameof(AnimalContest) => new AnimalContest(),
        var other => throw new JsonSerializationException($"There is no contest \"{other}\"."),
    };
}
