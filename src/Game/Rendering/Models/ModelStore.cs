using System.Collections.Concurrent;
using Halvorn.Engine.Device;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models.People;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// All models of the game by their names. Each is pressed once, on another thread, and kept for the next start. There is one store in a
/// world: <c>World.System&lt;ModelStore&gt;()</c>.
/// </summary>
public sealed class ModelStore
{
    private readonly MeshStore meshes = new(Path.Combine(World.Current.System<Folders>().Cache, "Meshes"));
    private readonly ConcurrentDictionary<string, Task<Mesh>> known = [];

    public ModelStore() => Figures = new Figures(meshes);

    /// <summary>Animals and people.</summary>
    public Figures Figures { get; }

    /// <param name="otherwise">Made in place of a model that there isn't.</param>
    public Task<Mesh> Load(string name, Func<ClayModel> otherwise) => known.GetOrAdd(
        name, _ => meshes.Load(Scattered.Recipes.GetValueOrDefault(name)?.Invoke() ?? Tools.Recipe(name) ?? otherwise()));
}
