using Halvorn.Engine.Audio;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Where models and sounds lie for all play tests, of all processes, until the engine or a recipe of a sound changes.</summary>
internal static class MadeOnce
{
    public static string Folder { get; } = Open();

    private static string Open()
    {
        var recipes = new DirectoryInfo(Path.Combine(AppContext.BaseDirectory, "content", "client", "sounds"));
        var changed = recipes.EnumerateFiles("*", SearchOption.AllDirectories).Max(recipe => recipe.LastWriteTimeUtc);
        var all = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "made"));
        var current = all.CreateSubdirectory($"{typeof(Sound).Module.ModuleVersionId:N}-{changed.Ticks}");
        foreach (var old in all.GetDirectories().Where(folder => folder.Name != current.Name))
            try { old.Delete(recursive: true); }
            // The process beside this one has had the same idea.
            catch (IOException) { }
        return current.FullName;
    }
}
