using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.App.Resources;

/// <summary>
/// Things out of resource packs by their names. Of a pack only those are read that somebody has asked for; all are told of on the bus when
/// they can be used.
/// </summary>
public abstract class PackedDefinitions<T>(IMessageBus messageBus) : Definitions<string, T> where T : class
{
    /// <summary>Seconds of a frame that may go into reading.</summary>
    private const double Patience = 0.003;

    private readonly Dictionary<string, HashSet<string>> requested = [];

    /// <summary>A pack doesn't have what was asked of it.</summary>
    public event Action<string>? Missing;

    /// <param name="thing">None if the pack doesn't have it.</param>
    public void Add(string name, T? thing, string resourcePack)
    {
        if (requested.TryGetValue(resourcePack, out var names)) names.Remove(name);
        if (thing is null)
        {
            Missing?.Invoke(name);
            return;
        }
        AddDefinition(name, thing);
        messageBus.Publish(new ResourceMessage(this, name));
    }

    /// <summary>Reads a thing and adds it. One that is wrong is missing, and the others of its pack are there.</summary>
    public void Add(string name, byte[]? file, string resourcePack)
    {
        T? thing = null;
        try
        {
            if (file is null) Log.Missing($"\"{name}\" is missing in the pack \"{resourcePack}\".");
            else thing = Read(name, file);
        }
        catch (FormatException error) { Log.Warning($"\"{name}\" can't be read: {error.Message}"); }
        Add(name, thing, resourcePack);
    }

    /// <summary>Reads all that is wanted from a pack, a few things in each frame.</summary>
    /// <param name="find">Gives the file of a thing by its name; none if the pack doesn't have it.</param>
    public IEnumerator AddRequested(Func<string, byte[]?> find, string resourcePack)
    {
        var slice = new TimeSlice(World.Current.Clock, Patience);
        while (requested.GetValueOrDefault(resourcePack)?.FirstOrDefault() is { } name)
        {
            Add(name, find(name), resourcePack);
            if (!slice.IsOver) continue;
            yield return null;
            slice.Renew();
        }
    }

    /// <exception cref="FormatException">Something in it is wrong.</exception>
    protected abstract T Read(string name, byte[] file);

    /// <summary>Notes that something is wanted from a pack.</summary>
    protected void Request(string name, string resourcePack)
    {
        if (!requested.TryGetValue(resourcePack, out var names)) requested[resourcePack] = names = [];
        names.Add(name);
    }
}
