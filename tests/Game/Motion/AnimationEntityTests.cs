using System.Xml;
using Halvorn.Fennic.Motion.Database;
using Halvorn.Fennic.Rendering.Animation.Imports;

namespace Halvorn.Tests.Game.Motion;

public sealed class AnimationEntityTests
{
    /// <param name="listed">Each as id, name and type.</param>
    [Theory]
    [InlineData("1 a actor, 2 b animation, 3 c animation", true, "1 a actor, 2 b animation, 3 c animation")]
    [InlineData("2 b animation, 1 a actor, 4 d actor, 5 e animation", false, "2 b animation, 1 a actor, 4 d actor")]
    [InlineData("1 a actor, 5 a first, 5 b other, 5 a second", true, "1 a actor, 5 a second")]
    public void A_description_has_one_actor_and_an_id_keeps_its_name(string listed, bool whole, string known)
    {
        var lines = listed.Split(", ").Select(line => line.Split(' ')).Select(words =>
            $"""<entity id="{words[0]}" systemname="{words[1]}" type="{words[2]}"><property key="Offset" value="0.5"/></entity>""");
        var entities = new Dictionary<long, Entity>();
        Assert.Equal(whole, AnimationEntityParser.Parse($"<any>{string.Concat(lines)}</any>", entities, out var actor));
        Assert.Equal(known, string.Join(", ", entities.Values.Select(entity => $"{entity.Id} {entity.SystemName} {entity.Type}")));
        Assert.Equal((1, 0.5f), (actor!.Id, actor.GetFloatProperty("Offset")));
    }

    [Fact]
    public void Neither_a_doctype_nor_a_quote_gets_at_more_than_it_should()
    {
        var root = new XmlHelper();
        Assert.Throws<XmlException>(() => root.FromString("""<!DOCTYPE a [<!ENTITY e "x">]><a>&e;</a>"""));
        root.FromString("""<a><b n="1"/><b n="it's">found</b></a>""");
        Assert.Equal("found", root.FindChildNode("b", "n", "it's")!.GetText());
        Assert.Null(root.FindChildNode("b", "n", "2' or '1'='1"));
    }

    [Fact]
    public void What_is_written_is_read_again()
    {
        var root = new XmlHelper();
        root.FromString("<a><old/></a>");
        root.SetAttribute("day", DayOfWeek.Friday);
        root.SetAttribute("share", 0.5f);
        root.GetOrCreateChildNode("when").SetDateTime(new(42));
        root.DestoyElement("old");
        Assert.Equal("""<a day="5" share="0.5"><when>42</when></a>""", root.GetString());
        Assert.Equal((DayOfWeek.Friday, 0.5f), (root.GetAttribute("day", DayOfWeek.Monday), root.GetAttribute("share", 0f)));
        Assert.Equal(new DateTime(42), root.GetOrCreateChildNode("when").GetDateTime());
    }
}
