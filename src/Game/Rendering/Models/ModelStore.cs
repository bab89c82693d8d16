using System.Collections.Concurrent;
using Halvorn.Engine.Device;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;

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

    /// <summary>What nobody has made a model of yet stands there as a crate.</summary>
    /// <param name="width">In cells, for the crate.</param>
    /// <param name="depth">In cells, for the crate.</param>
    public Task<Mesh> Load(string name, int width, int depth) => known.GetOrAdd(name, _ => meshes.Load(Props.Crate(width, depth)));
}
