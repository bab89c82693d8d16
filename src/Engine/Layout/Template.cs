using System.Collections.Concurrent;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Layout;

/// <summary>A thing that a content file describes, or a part of one, of which any number can be made.</summary>
public sealed class Template
{
    private static readonly ConcurrentDictionary<string, Lazy<Template>> Files = [];

    private readonly Plan plan;

    internal Template(Plan plan) => this.plan = plan;

    /// <summary>Reads a file of the content folder, such as "windows/SettingsWindow". It is read once.</summary>
    /// <exception cref="ContentException">Something in it is wrong.</exception>
    public static Template Load(string file)
    {
        var reading = Files.GetOrAdd(file, static file => new(() => Read(reader => reader.ReadThing(file))));
        try { return reading.Value; }
        catch (ContentException)
        {
            // What it lacks may have come until somebody asks again.
            Files.TryRemove(new(file, reading));
            throw;
        }
    }

    /// <summary>Reads files, or all of some content folders, beside the frames: whoever first wants one of them needn't wait for it.</summary>
    public static void ReadAhead(params IReadOnlyList<string> paths)
    {
        foreach (var path in paths)
            Chores.Run(() =>
            {
                foreach (var file in BuiltIn.Has(path) ? [path] : BuiltIn.In(path))
                {
                    try { Load(file); }
                    // Whoever wants it will hear what is wrong with it.
                    catch (ContentException) { }
                }
            });
    }

    /// <summary>Reads a text that has come from elsewhere.</summary>
    /// <exception cref="ContentException">Something in it is wrong.</exception>
    public static Template Parse(string name, string text) => Read(reader => reader.ReadThing(name, text));

    /// <summary>Reads all files of a content folder and lists what is wrong in any of them.</summary>
    public static IReadOnlyList<ContentError> Check(string folder, IWording wording)
    {
        List<ContentError> errors = [];
        foreach (var file in BuiltIn.In(folder))
        {
            var reader = new ContentReader(wording);
            reader.Check(file);
            errors.AddRange(reader.Errors);
        }
        return errors;
    }

    public static bool Exists(string file) => Files.ContainsKey(file) || BuiltIn.Has(file);

    /// <summary>Makes one as the last child of an object.</summary>
    /// <param name="prepare">Called when all of it stands and nothing has come to life.</param>
    public SceneObject Create(SceneObject above, Action<SceneObject>? prepare = null)
    {
        var site = new Site(above.World.System<Wording>());
        var thing = plan.Build(above, null, site);
        foreach (var step in site.Last) step();
        prepare?.Invoke(thing);
        thing.ActiveSelf = plan.Shown;
        return thing;
    }

    private static Template Read(Func<ContentReader, Plan?> read)
    {
        var reader = new ContentReader();
        var plan = read(reader);
        return reader.Errors.Count == 0 ? new Template(plan!) : throw new ContentException(reader.Errors);
    }
}
