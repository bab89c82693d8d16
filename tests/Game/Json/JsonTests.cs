using Halvorn.Core.WebServices;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Game.Json;

public sealed class JsonTests
{
    private readonly ClientJsonConverter json = new();

    private enum Pet
    {
        None,
        Guinea_Pig,
    }

    [Theory]
    [InlineData("true", true)]
    [InlineData("1", true)]
    [InlineData("\"1\"", true)]
    [InlineData("2", false)]
    [InlineData("\"true\"", false)]
    [InlineData("null", false)]
    public void Truth(string text, bool value) => Assert.Equal(value, json.DeserializeObject<bool>(text));

    [Theory]
    [InlineData("\"5f0c\"", "5f0c")]
    [InlineData("42", "42")]
    [InlineData("""{"$oid":"5f0c","more":{"oid":"1"}}""", "5f0c")]
    [InlineData("""{"oid":12}""", "12")]
    [InlineData("{}", null)]
    [InlineData("null", null)]
    [InlineData("[1]", null)]
    public void Ids(string text, string? id)
    {
        var read = json.DeserializeObject<List<MongoId?>>($"[{text}]")![0];
        Assert.Equal((id, id is null), (read?.Value, read is null));
    }

    [Theory]
    [InlineData("90", 90L)]
    [InlineData("\"90\"", 90L)]
    [InlineData("""{"$numberLong":"90000"}""", 90L)]
    [InlineData("\"soon\"", null)]
    [InlineData("1.5", null)]
    [InlineData("[[90]]", null)]
    public void Moments(string text, long? seconds)
    {
        _ = new World(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
        // Whatever it is, what follows it is read too.
        Assert.Equal([seconds, 7], json.DeserializeObject<EpochTime?[]>($"[{text},7]")!.Select(static moment => moment?.ToLong()));
        if (text[0] == '{') return;
        Assert.Equal([seconds, 7], json.DeserializeObject<DateTime?[]>($"[{text},7]")!.Select(static date => date - DateTime.UnixEpoch)
            .Select(static span => (long?)span?.TotalSeconds));
    }

    [Fact]
    public void Ids_are_equal_by_their_text_and_can_be_keys()
    {
        MongoId id = "a", other = -7;
        Assert.True(id == "a" && id != "b" && id == new MongoId("a") && id != null && other == "-7");
        Assert.True(id.Equals((object)"a") && (MongoId?)null == (string?)null);
        Assert.Equal("""{"a":1}""", json.SerializeObject(new Dictionary<MongoId, int> { [id] = 1 }));
        Assert.Equal(1, json.DeserializeObject<Dictionary<MongoId, int>>("""{"a":1}""")![id]);
    }

    [Fact]
    public void New_ids_are_24_digits_and_never_the_same()
    {
        _ = new World(new Clock(new DrivenTime(DateTimeOffset.FromUnixTimeSeconds(0x04030201))));
        var ids = Enumerable.Range(0, 1000).Select(_ => MongoId.CreateNew().Value!).ToList();
        Assert.All(ids, id => Assert.Matches("^01020304[0-9a-f]{16}$", id));
        Assert.Equal(ids.Count, ids.Distinct().Count());
    }

    [Fact]
    public void A_message_is_written_as_the_server_reads_it() => Assert.Equal(
        """{"source":"user","method":"pet","params":["msg_7",null,"5f0c",90,"guinea_pig",7,true,{"a":[1.5]}],"id":7,"resend":false}""",
        json.SerializeObject(new WebMessagePostData
        {
            Source = "user", Method = "pet", Id = 7,
            Params =
            [
                "msg_7", null, new MongoId("5f0c"), DateTime.UnixEpoch.AddSeconds(90), Pet.Guinea_Pig, (Pet)7, true,
                new Dictionary<string, object> { ["a"] = new[] { 1.5 } },
            ],
        }));

    [Fact]
    public void Names_that_look_like_dates_stay_names() =>
        Assert.Equal("2026-03-02T08:00:00Z", (string?)json.DeserializeObject<JObject>("""{"name":"2026-03-02T08:00:00Z"}""")!["name"]);

    [Theory]
    [InlineData(false, new[] { 1, 2, 3 })]
    [InlineData(true, new[] { 3 })]
    public void Lists_are_added_to_or_replaced(bool replace, int[] items)
    {
        var shelf = new Shelf { Items = [1, 2] };
        json.PopulateObject(shelf, """{"items":[3]}""", replace);
        Assert.Equal(items, shelf.Items);
    }

    [Fact]
    public void The_class_of_an_object_may_depend_on_what_it_holds()
    {
        const string text = """[{"type":"dog","name":"Rex"},null,[{}],{"name":"Mimi"}]""";
        var animals = JsonConvert.DeserializeObject<Animal?[]>(text, new AnimalConverter())!;
        Assert.Equal([(typeof(Dog), "Rex"), (null, null), (null, null), (typeof(Animal), "Mimi")],
            animals.Select(animal => (animal?.GetType(), animal?.Name)));
    }

    private sealed class Shelf
    {
        public List<int> Items { get; set; } = [];
    }

    private class Animal
    {
        public string? Name { get; set; }
    }

    private sealed class Dog : Animal;

    private sealed class AnimalConverter : JsonCreationConverter<Animal>
    {
        protected override Animal Create(Type objectType, JObject jObject) => (string?)jObject["type"] == "dog" ? new Dog() : new Animal();
    }
}
