/*
 * Reads a small package manifest, queries it, and then loads one of its packages from a temporary
 * folder. The first test needs only the index in memory. The second writes real files and passes
 * the same manifest to ResourcePackageManager, whose events show when a package is loaded and what
 * it holds by then.
 */
using Halvorn.ResourceSystem;

namespace Halvorn.Tests.Core.Resources;

public sealed class ResourcePackageTests
{
    private readonly ResourceManifest manifest = ResourceManifest.Read(new StringReader("""
        <packages>
          <budget name="animals" usage="Spawn"><limit type="Textures" size="4096"/></budget>
          <budget name="parks" usage="Scene"/>
          <package name="Savanna" folder="animals/savanna" budget="animals"/>
          <package name="Lions" folder="animals/savanna/lions" budget="animals"/>
          <package name="Main" folder="parks" budget="parks"/>
          <package name="Lost" folder="lost" budget="none"/>
          <chunk id="1"><scene>park</scene></chunk>
          <allowed budget="animals" packages="3"/>
          <asset>click.wav</asset>
        </packages>
        """));

    [Fact]
    public void The_index_knows_where_a_package_lies()
    {
        Assert.Equal("Savanna", manifest.GetPackageByName("savanna")!.Name);
        // Unlike GetPackageByName, which ignores case, HasPackage wants the exact spelling.
        Assert.False(manifest.HasPackage("savanna"));
        // The path lies in the folders of both Savanna and Lions. The package listed first wins,
        // not the one with the deeper folder.
        Assert.Equal("Savanna", manifest.GetPackageByAssetPath("animals/savanna/lions/roar.wav")!.Name);
        Assert.Equal("animals/savanna", manifest.GetEditorPath("Savanna", ResourceType.Meshes));
        // Main has a Scene budget and gets a subfolder named after the resource type, while
        // Savanna with its Spawn budget gets the bare folder. Lost names a budget that does not
        // exist, so it has no path.
        Assert.Equal(Path.Combine("parks", "Meshes"), manifest.GetEditorPath("Main", ResourceType.Meshes));
        Assert.Null(manifest.GetEditorPath("Lost", ResourceType.Meshes));
        Assert.Equal((3, 0), (manifest.GetMaxAllowedBudgets("animals"), manifest.GetMaxAllowedBudgets("parks")));
        Assert.Equal(4096, manifest.GetBudgetByName("animals")!.TypeBudgets[0].MaxSize);
        Assert.Equal(["park", "click.wav"], [.. manifest.Scenes[0].Scenes, .. manifest.GlobalAssets]);
    }

    [Fact]
    public void A_package_is_loaded_once_and_gives_its_assets()
    {
        var folder = Directory.CreateTempSubdirectory();
        Directory.CreateDirectory(Path.Combine(folder.FullName, "parks", "Texts"));
        File.WriteAllText(Path.Combine(folder.FullName, "parks", "Texts", "b.xml"), "<b/>");
        File.WriteAllText(Path.Combine(folder.FullName, "parks", "a.json"), "{}");
        File.WriteAllText(Path.Combine(folder.FullName, "parks", "a.png"), "");
        var events = new List<string>();
        var packages = new ResourcePackageManager(manifest, folder.FullName);
        // The file extension selects the reader. None is added for .png, so a.png gives null
        // although the file exists.
        packages.AddAssetType(File.ReadAllText, ".xml", ".json");
        packages.PackageRequested += (_, name) => events.Add($"{name} requested");
        packages.PackageLoaded += (manager, name) => events.Add($"{name} loaded with {manager.GetAssets<string>(name).Count()}");

        Assert.Equal("<b/>", packages.GetAsset<string>("main", "Texts/b.xml"));
        Assert.Null(packages.GetAsset<string>("Main", "a.png"));
        // On disk this path would lead to a.json, but assets are found only by their path within
        // the package.
        Assert.Null(packages.GetAsset<string>("Main", "../parks/a.json"));
        Assert.Equal(["{}"], packages.GetAssets<string>("Main", text => text[0] == '{'));
        // Four queries cause a single load, under the name from the manifest even though the first
        // query wrote it in lower case. Both text files can already be fetched when PackageLoaded
        // is raised.
        Assert.Equal(["Main requested", "Main loaded with 2"], events);
        folder.Delete(true);
    }
}
