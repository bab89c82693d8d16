using System.Collections.Concurrent;
using System.Security.Cryptography;
using Halvorn.Engine.Device;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Modelling;

/// <summary>
/// Makes meshes from recipes, each once: equal recipes share one mesh, and what was made before is read from a folder.
/// Any thread may ask.
/// </summary>
public sealed class MeshStore
{
    /// <summary>Shares of the triangles that coarser meshes keep.</summary>
    private static readonly float[] Layers = [0.4f, 0.15f, 0.05f];

    /// <summary>Another program may press the same recipe in another way.</summary>
    private static readonly string Version = typeof(MeshStore).Module.ModuleVersionId.ToString("N");

    private readonly ConcurrentDictionary<string, Lazy<Task<Mesh>>> meshes = [];
    private readonly MadeFolder? made;

    /// <param name="folder">Where finished meshes are kept; without it they are made anew each time the program runs.</param>
    public MeshStore(string? folder = null) => made = folder is null ? null : new(folder, Version);

    /// <summary>Makes it on another thread.</summary>
    /// <param name="triangles">About how many it is to have.</param>
    public Task<Mesh> Load(ClayModel recipe, int triangles = 2000)
    {
        var digest = Digest(recipe, triangles);
        return meshes.GetOrAdd(digest, _ => new(() => Chores.Run(() => Read(digest) ?? Make(recipe, triangles, digest)))).Value;
    }

    /// <summary>Waits until it is made.</summary>
    public Mesh Get(ClayModel recipe, int triangles = 2000) => Load(recipe, triangles).Finish();

    private Mesh Make(ClayModel recipe, int triangles, string digest)
    {
        var mesh = MeshThinner.Layer(recipe.Build(triangles), Layers);
        made?.Write(FileOf(digest), file => MeshFile.Write(file, mesh));
        // On disk it takes up no memory.
        return Read(digest) ?? mesh;
    }

    private Mesh? Read(string digest) => made?.Read(FileOf(digest), MeshFile.Read);

    private static string FileOf(string digest) => $"{digest}.mesh";

    /// <summary>Tells recipes apart.</summary>
    private static string Digest(ClayModel recipe, int triangles)
    {
        using var description = new MemoryStream();
        using var writer = new BinaryWriter(description);
        writer.Write(triangles);
        recipe.Describe(writer);
        writer.Flush();
        return Convert.ToHexStringLower(SHA256.HashData(description.GetBuffer().AsSpan(0, (int)description.Length)))[..32];
    }
}
