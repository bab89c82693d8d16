using System.Collections.Concurrent;
using System.Security.Cryptography;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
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

    private static readonly TimeSpan Forgotten = TimeSpan.FromDays(14);

    private readonly ConcurrentDictionary<string, Lazy<Task<Mesh>>> meshes = [];
    private readonly string? folder;

    /// <param name="folder">Where finished meshes are kept; without it they are made anew each time the program runs.</param>
    public MeshStore(string? folder = null)
    {
        if (folder is null) return;
        this.folder = Path.Combine(folder, Version);
        Task.Run(() => Tidy(folder));
    }

    /// <summary>Makes it on another thread.</summary>
    /// <param name="triangles">About how many it is to have.</param>
    public Task<Mesh> Load(ClayModel recipe, int triangles = 2000)
    {
        var digest = Digest(recipe, triangles);
        return meshes.GetOrAdd(digest, _ => new(() => Chores.Run(() => Read(digest) ?? Make(recipe, triangles, digest)))).Value;
    }

    /// <summary>Waits until it is made.</summary>
    public Mesh Get(ClayModel recipe, int triangles = 2000) => Load(recipe, triangles).GetAwaiter().GetResult();

    private Mesh Make(ClayModel recipe, int triangles, string digest)
    {
        var mesh = MeshThinner.Layer(recipe.Build(triangles), Layers);
        if (folder is null) return mesh;
        try
        {
            using var content = new MemoryStream();
            MeshFile.Write(content, mesh);
            SealedFile.Write(PathOf(digest), content.ToArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The mesh \"{mesh}\" can't be kept: {error.Message}");
        }
        return mesh;
    }

    private Mesh? Read(string digest)
    {
        if (folder is null || !File.Exists(PathOf(digest))) return null;
        try
        {
            var content = SealedFile.Read(PathOf(digest));
            return MeshFile.Read(new MemoryStream(content.Array!, content.Offset, content.Count));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"A kept mesh is made anew: {error.Message}");
            return null;
        }
    }

    /// <summary>Lets go of what versions of the program have left that nobody has started for long.</summary>
    private static void Tidy(string folder)
    {
        try
        {
            if (!Directory.Exists(folder)) return;
            foreach (var version in Directory.GetDirectories(folder))
                if (Path.GetFileName(version) != Version && DateTime.UtcNow - Directory.GetLastWriteTimeUtc(version) > Forgotten)
                    Directory.Delete(version, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old meshes stay where they are: {error.Message}");
        }
    }

    private string PathOf(string digest) => Path.Combine(folder!, digest + ".mesh");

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
