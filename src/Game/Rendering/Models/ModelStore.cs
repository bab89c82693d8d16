using System.Collections.Concurrent;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Models.People;
using Halvorn.Fennic.Rendering.Models.Scenery;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// All models of the game by their names. Each is pressed once, on another thread, and kept for the next start. There is one store in a
/// world: <c>World.System&lt;ModelStore&gt;()</c>.
/// </summary>
public sealed class ModelStore(MeshStore meshes)
{
    private const string Crate = "crate";

    private readonly ConcurrentDictionary<string, Task<Sculpture>> known = [];
    private readonly SceneryBook scenery = new();

    public ModelStore() : this(World.Current.System<Folders>()) { }

    private ModelStore(Folders folders) : this(new MeshStore(Path.Combine(folders.Shared ?? folders.Cache, "Meshes"))) { }

    /// <summary>Animals and people.</summary>
    public Figures Figures { get; } = new(meshes);

    /// <summary>There is a recipe of this name.</summary>
    public bool HasThing(string name) => scenery.Names.Contains(name);

    /// <summary>Loads a thing that consists of one model.</summary>
    /// <param name="recipe">Makes what has no recipe of this name.</param>
    public async Task<Mesh> Load(string name, Func<ClayModel>? recipe = null) => (await LoadThing(name, recipe).ConfigureAwait(false)).Body;

    /// <summary>Loads a thing with all its parts. What there isn't comes as a crate.</summary>
    public Task<Sculpture> LoadThing(string name, Func<ClayModel>? recipe = null) =>
        known.GetOrAdd(name, _ => Chores.Run(() => Press(name, recipe)));

    private async Task<Sculpture> Press(string name, Func<ClayModel>? recipe)
    {
        if (scenery.Find(name) is not { } thing)
        {
            if ((Tools.Recipe(name) ?? recipe?.Invoke()) is { } model) return new Sculpture(await meshes.Load(model).ConfigureAwait(false), [], []);
            Log.Missing($"There is no model \"{name}\".");
            thing = scenery.Find(Crate)!;
        }
        var kit = thing.Build(name, Figures);
        var pressed = await Task.WhenAll(kit.Models.Select(part => meshes.Load(part.Model, kit.Triangles(part.Model)))).ConfigureAwait(false);
        return new Sculpture(pressed[0], [.. kit.Models.Select((part, i) => (part.Shown, pressed[i])).Skip(1)], kit.Lamps);
    }
}
