/*
 * Tests two JSON readers and the typed getters on what they return. Json.Decode gives a value that
 * is turned into an object or array, whose getters convert or fall back when the kind doesn't fit.
 * The cases fix which kind a number gets, how texts are escaped, and where a getter returns a
 * default and where it throws.
 */
using System.Globalization;
using JsonWorkaround;
using QuernJson = Quern.Json;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class JsonTests
{
    /// <summary>
    /// Whole numbers become long, those with a fraction or exponent double, as does 2^64, which no
    /// long can hold. Broken or unfinished text gives null just like the literal null, and text
    /// behind a complete value is ignored.
    /// </summary>
    [Theory]
    [InlineData("null", null)]
    [InlineData("true", true)]
    [InlineData("12", 12L)]
    [InlineData("-0.5", -0.5)]
    [InlineData("1e5", 1e5)]
    [InlineData("18446744073709551616", 18446744073709551616d)]
    [InlineData("\"a\\u00e9\\n\"", "aé\n")]
    [InlineData("\"2020-01-01T00:00:00Z\"", "2020-01-01T00:00:00Z")]
    [InlineData("7 and more", 7L)]
    [InlineData("[:", null)]
    [InlineData("[1, 2", null)]
    [InlineData("{\"a\": 1", null)]
    [InlineData("word", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void Reads_what_is_JSON_and_nothing_else(string? text, object? value) => Assert.Equal(value, QuernJson.Deserialize(text));

    [Fact]
    public void Arrays_and_objects_come_back_as_they_were_written_in_any_culture()
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes 2.5 with a comma, which would break the JSON if numbers followed the
        // current culture. The finally block puts the old culture back for whatever runs next.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            var value = new JsonObject { ["b"] = new JsonArray([1, 2.5, 3.0, "x\té\u007f\"", true, null]), ["a"] = 1.5f };
            const string text = """{"b":[1,2.5,3,"x\t\u00e9\u007f\"",true,null],"a":1.5}""";
            Assert.Equal(text, Json.Encode(value));
            Assert.Equal(text, Json.Encode(Json.Decode(text)!.ToObject()!));
            Assert.Equal(2.5, Json.Decode(text)!.ToObject()!.GetArray("b")!.GetDouble(1));
            Assert.Equal(3, Json.DecodeDouble(Json.Encode(3.0)));
        }
        finally { CultureInfo.CurrentCulture = culture; }
    }

    [Fact]
    public void Asked_for_a_kind_values_give_it_or_fall_back()
    {
        var fields = Json.Decode("""{"a":1,"a":2.9,"yes":true,"text":"TRUE","far":1e30,"none":null}""")!.ToObject()!;
        // The last of two equal names counts, so "a" is 2.9 and is cut to 2. Missing and null give
        // 0, and 1e30 is held at the largest int.
        Assert.Equal((2, 0, 0, int.MaxValue), (fields.GetInt("a"), fields.GetInt("missing"), fields.GetInt("none"), fields.GetInt("far")));
        Assert.Equal((true, true, false), (fields.GetBool("yes"), fields.GetBool("text"), fields.GetBool("a")));
        Assert.Throws<KeyNotFoundException>(() => fields.GetObject("missing"));

        var items = Json.Decode("""[2.9,true,"1","{\"b\":5}",{"c":6}]""")!.ToArray()!;
        // Unlike the object above, an array gives 0 when asked for 2.9 as an int. It also reads
        // "1" as true and parses a text that holds an object.
        Assert.Equal((0, 2.9, "2.9"), (items.GetInt(0), items.GetDouble(0), items.GetString(0)));
        Assert.Equal((true, true, false), (items.GetBool(1), items.GetBool(2), items.GetBool(9)));
        Assert.Equal((5, 6), (items.GetObject(3)!.GetInt("b"), items.GetObject(4)!.GetInt("c")));
        Assert.Null(items.GetObject(0));

        var table = new JsonTable { ["number"] = 2L, ["text"] = "2.5", ["fields"] = new JsonObject { ["a"] = 1 } };
        // A bare number has no JSON form here and gives an empty text, while texts are quoted.
        Assert.Equal(("", "\"2.5\"", """{"a":1}"""), (table.ToJson("number"), table.ToJson("text"), table.ToJson("fields")));
        Assert.Equal((2, 2.5), (table.ToInt("number"), table.ToDouble("text")));
        Assert.Throws<InvalidCastException>(() => table.GetSubtable("fields"));
    }
}
