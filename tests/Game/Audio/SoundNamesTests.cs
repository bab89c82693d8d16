using System.Xml.Linq;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Audio;

namespace Halvorn.Tests.Game.Audio;

public sealed class SoundNamesTests
{
    private static readonly List<XElement> Names = [.. XElement.Parse(BuiltIn.Text("manifest_all")!).Element("sounds")!.Elements()];

    [Fact]
    public void Every_name_has_a_recipe_and_every_recipe_a_name()
    {
        var book = new SoundBook("sounds");
        var clips = Names.ToLookup(name => name.Attribute("resourcepack")!.Value, name => (name.Attribute("path") ?? name.Attribute("name"))!.Value);
        Assert.Equal(book.Effects.Keys.Order(), clips["effects"].Distinct().Order());
        Assert.Equal(book.Surroundings.Keys.Concat(book.Music.Keys).Order(), clips["music"].Distinct().Order());
    }

    [Fact]
    public void Every_species_can_be_heard()
    {
        var species = XElement.Parse(BuiltIn.Text("models/animals")!).Elements().Select(animal => animal.Attribute("id")!.Value);
        Assert.Empty(species.Where(id => id.StartsWith("animal_", StringComparison.Ordinal)).Except(Names.Select(name => name.Attribute("name")!.Value)));
    }
}
