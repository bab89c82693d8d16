/*
 * Checks that the sound manifest, the recipes in SoundBook, the game's code and the species list
 * agree on their names. Names holds the manifest entries and is shared by the tests. Each test
 * compares two sets of names, so a failure shows the name that is missing on one side. WordsOf
 * finds the names used in code by reading the text literals out of a compiled assembly.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Xml.Linq;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Audio;
using Halvorn.Fennic.App;

namespace Halvorn.Tests.Game.Audio;

public sealed class SoundNamesTests
{
    private static readonly List<XElement> Names = [.. XElement.Parse(BuiltIn.Text("manifest_all")!).Element("sounds")!.Elements()];

    [Fact]
    public void Every_name_has_a_recipe_and_every_recipe_a_name()
    {
        var book = new SoundBook("sounds");
        // A name without a path plays the clip of its own name. Several names may share a clip,
        // hence Distinct below, and Order makes the comparison independent of the order in the
        // files.
        var clips = Names.ToLookup(name => name.Attribute("resourcepack")!.Value, name => (name.Attribute("path") ?? name.Attribute("name"))!.Value);
        Assert.Equal(book.Effects.Keys.Order(), clips["effects"].Distinct().Order());
        // The "music" pack holds surroundings and music together. Their keys are joined without
        // Distinct, so a key in both books fails the test.
        Assert.Equal(book.Surroundings.Keys.Concat(book.Music.Keys).Order(), clips["music"].Distinct().Order());
    }

    /// <summary>Nobody misses a sound that nothing plays.</summary>
    [Fact]
    public void Every_effect_is_named_by_the_game_or_its_layouts()
    {
        // Reads the layouts from the output folder of the tests, so they have to be copied there.
        // Parts without a sound give null, which does no harm in the set.
        var layouts = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "client"), "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => XElement.Load(file).DescendantsAndSelf()).Select(part => part.Attribute("sound")?.Value);
        // The two types serve to find their assemblies. Whole literals are compared, so a name
        // that is put together at run time does not count as named.
        var named = WordsOf(typeof(FennicGame)).Concat(WordsOf(typeof(SoundBook))).Concat(layouts).ToHashSet();
        // There are calls for more kinds of animals than the zoo has.
        var effects = Names.Where(name => name.Attribute("resourcepack")!.Value == "effects" && name.Attribute("path") is null)
            .Select(name => name.Attribute("name")!.Value).Where(name => !name.StartsWith("call_", StringComparison.Ordinal));
        Assert.Empty(effects.Except(named));
    }

    [Fact]
    public void Every_species_can_be_heard()
    {
        var species = XElement.Parse(BuiltIn.Text("models/animals")!).Elements().Select(animal => animal.Attribute("id")!.Value);
        // An animal's id must itself be the name of a sound; a matching path would not do.
        Assert.Empty(species.Where(id => id.StartsWith("animal_", StringComparison.Ordinal)).Except(Names.Select(name => name.Attribute("name")!.Value)));
    }

    /// <summary>The texts in the code of an assembly.</summary>
    private static IEnumerable<string> WordsOf(Type type)
    {
        // As this is an iterator, the file is opened when reading begins and closed when it ends
        // or is given up.
        using var file = new PEReader(File.OpenRead(type.Assembly.Location));
        var code = file.GetMetadataReader();
        // The default handle stands before the first text, and a nil handle marks the end.
        for (var word = code.GetNextHandle(default(UserStringHandle)); !word.IsNil; word = code.GetNextHandle(word))
            yield return code.GetUserString(word);
    }
}
