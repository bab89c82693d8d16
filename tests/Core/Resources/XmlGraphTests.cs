/*
 * Tests the XML graph: finding nodes, reading typed attributes, moving children, and packing a
 * document into Base64 text. Every test starts from the same small park, parsed anew by the
 * constructor. Nodes are live views of one document, so a change made through a child is visible
 * from the root.
 */
using Halvorn.Core.Resources;

namespace Halvorn.Tests.Core.Resources;

public sealed class XmlGraphTests
{
    private readonly XmlGraphSerializerFactory factory = new();
    private readonly IGraphSerializer root;

    public XmlGraphTests() => root = factory.CreateSerializer("park", """
        <park>
          <animal name="it's a lion" legs="4" speed="2.5" wild="TRUE" kind="Cat" note=""/>
          <bird name="owl"><nest/></bird>
          <fish name="carp">in the <b>pond</b></fish>
        </park>
        """);

    private enum Kind { Dog = 1, Cat = 3 }

    [Fact]
    public void Nodes_are_found_and_read()
    {
        var leaf = root.GetChildNode("bird/nest")!;
        // The search is called on nest but finds an animal elsewhere in the document, so it is not
        // limited to children. The apostrophe in the value must not break the lookup.
        var lion = Assert.IsType<XmlHelper>(leaf.FindChildNode("animal", "name", "it's a lion"));
        Assert.Null(leaf.FindChildNode("animal", "note", "x"));
        Assert.Equal((4, 2.5, true, Kind.Cat, 7),
            (lion.GetAttribute("legs", 0), lion.GetAttribute("speed", 0.0), lion.GetAttribute("wild", false),
                lion.GetAttribute("kind", Kind.Dog), lion.GetAttribute("age", 7)));
        // An empty attribute counts as present and gives an empty text; only a missing one gives
        // the default.
        Assert.Equal(("", "none"), (lion.GetAttribute("note", "none"), lion.GetAttribute("nothing", "none")));
        Assert.Equal("in the pond", root.GetChildNode("*", 2)!.Text);
        Assert.Null(root.GetChildNode("*", 3));
        Assert.Equal("bird", leaf.GetParent().Name);
        // The root has no parent node to return, and asking for it throws instead of giving null.
        Assert.Throws<NullReferenceException>(root.GetParent);
        Assert.Throws<NullReferenceException>(() => factory.CreateSerializer("zoo", "<park/>"));
    }

    [Theory]
    [InlineData(0, -1, "animal bird fish")]
    [InlineData(2, 1, "animal bird fish")]
    [InlineData(2, -2, "fish animal bird")]
    [InlineData(0, 1, "bird animal fish")]
    public void Children_move_only_within_their_parent(int index, int offset, string expected)
    {
        // A move that would leave the range 0 to 2 is ignored, as in the first two cases. With
        // index 2 and offset -2, fish goes to the front and the others shift back.
        root.MoveChildNode(root.GetChildNode("*", index)!, offset);
        // The nest is a grandchild of the root, so this call must leave the order alone.
        root.MoveChildNode(root.GetChildNode("//nest")!, 1);
        Assert.Equal(expected, string.Join(' ', root.GetChildNodes().Select(node => node.Name)));
    }

    [Fact]
    public void A_document_comes_back_from_its_packed_form()
    {
        var entry = root.CreateChildNode("größe");
        entry.SetAttribute("kind", Kind.Cat);
        entry.SetAttribute("size", 1.5);
        root.RemoveChildNode(root.GetChildNode("fish")!);

        // Packing a child packs its whole document, which is why the result is compared with the
        // root.
        var packed = factory.PackBase64(entry);
        Assert.Equal([0x5D, 0, 0, 0x40, 0], Convert.FromBase64String(packed)[..5]);
        var back = factory.UnpackBase64(packed, "park");
        Assert.Equal(root.GetAsString(), back.GetAsString());
        // The line break is passed in, so the expected text is the same on each platform. Enum
        // values are written as numbers, here 3 for Cat.
        Assert.EndsWith("""<größe kind="3" size="1.5" />""" + "\n</park>", back.GetAsString("\n"));

        // As it lies in stored files: 13 bytes, the mark of UTF-8 and the empty element.
        const string Stored = "XQAAQAANAAAAAAAAAAB3rtPjpRkEXKE4bIsKQMsi6AA=";
        // Compares the packed text itself, so a changed packing setting fails here even if it
        // could still be unpacked.
        Assert.Equal(Stored, factory.PackBase64(factory.CreateSerializer("config")));
        Assert.Empty(factory.UnpackBase64(Stored, "config").GetChildNodes());
    }
}
