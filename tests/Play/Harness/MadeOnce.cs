using Halvorn.Engine.Audio;
using Halvorn.Fennic.App;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Folders of what takes long to make, for all play tests, of all processes, until what it is made from changes.</summary>
internal static class MadeOnce
{
    /// <summary>Models, sounds and photographs. The game itself tells old ones from new; here they only go, so as not to pile up.</summary>
    public static string Shared { get; } = Open("made", Path.Combine("client", "sounds"), typeof(Sound));

    /// <summary>With a folder for each way to begin.</summary>
    public static string Mornings { get; } = Open("mornings", "server", typeof(LocalServer), typeof(AgreedPrice), typeof(FennicGame));

    /// <param name="content">The folder that it is made from.</param>
    /// <param name="makers">Of each program that has a hand in it, any type.</param>
    private static string Open(string name, string content, params ReadOnlySpan<Type> makers)
    {
        var sources = new DirectoryInfo(Path.Combine(AppContext.BaseDirectory, "content", content));
        var changed = sources.EnumerateFiles("*", SearchOption.AllDirectories).Max(source => source.LastWriteTimeUtc);
        var all = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, name));
        var current = all.CreateSubdirectory($"{string.Join('-', makers.ToArray().Select(maker => $"{maker.Module.ModuleVersionId:N}"))}-{changed.Ticks}");
        foreach (var old in all.GetDirectories().Where(folder => folder.Name != current.Name))
            try { old.Delete(recursive: true); }
            // The process beside this one has had the same idea.
            catch (IOException) { }
        return current.FullName;
    }
}
