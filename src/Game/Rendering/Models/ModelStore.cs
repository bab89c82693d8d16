using System.Collections.Concurrent;
using Halvorn.Engine.Device;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models.People;
using Halvorn.Fennic.Rendering.Models.Scenery;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// All models of the game by their names. Each is pressed once, on another thread, and kept for the next start. There is one store in a
/// world: <c>World.System&lt;ModelStore&gt;()</c>.
/// </summary>
public sealed class ModelStore(MeshStore meshes)
{
    private readonly ConcurrentDictionary<string, Task<Sculpture>> known = [];
    private readonly SceneryBook scenery = new();

    public ModelStore() : this(new MeshStore(Path.Combine(World.Current.System<Folders>().Cache, "Meshes"))) { }

    /// <summary>Animals and people.</summary>
    public Figures Figures { get; } = new(meshes);

    /// <summary>Loads a thing that consists of one model.</summary>
    /// <param name="otherwise">Made in place of a model that there isn't.</param>
    public async Task<Mesh> Load(string name, Func<ClayModel> otherwise) => (await LoadThing(name, otherwise).ConfigureAwait(false)).Body;

    /// <summary>Loads a thing with all its parts.</summary>
    public Task<Sculpture> LoadThing(string name, Func<ClayModel> otherwise) => known.GetOrAdd(name, _ => Task.Run(() => Press(name, otherwise)));

    private async Task<Sculpture> Press(string name, Func<ClayModel> otherwise)
    {
        if (scenery.Find(name) is not { } thing)
            return new Sculpture(await meshes.Load(Tools.Recipe(name) ?? otherwise()).ConfigureAwait(false), [], []);
        var kit = thing.Build(name, Figures);
        var pressed = await Task.WhenAll(kit.Models.Select(part => meshes.Load(part.Model, kit.Triangles(part.Model)))).ConfigureAwait(false);
        return new Sculpture(pressed[0], [.. kit.Models.Select((part, i) => (part.Shown, pressed[i])).Skip(1)], kit.Lamps);
    }
}
