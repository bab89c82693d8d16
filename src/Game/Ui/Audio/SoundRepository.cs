using System.Collections;
using Halvorn.Core.Logging;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Resources;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>The clips that can be played at once, and the names of those that are wanted.</summary>
public sealed class SoundRepository(IMessageBus messageBus) : Definitions<string, Sound>
{
    private readonly Dictionary<string, HashSet<string>> requested = [];

    /// <summary>Notes that a clip is wanted from a pack.</summary>
    public void RequestSound(string p, string resourcePack)
    {
        if (!requested.TryGetValue(resourcePack, out var names)) requested[resourcePack] = names = [];
        names.Add(p);
    }

    /// <param name="sound">None if the pack has no such clip.</param>
    public void Add(string p, Sound? sound, string resourcePack)
    {
        if (requested.TryGetValue(resourcePack, out var names)) names.Remove(p);
        if (sound is null)
        {
            Log.Missing($"There is no sound \"{p}\" in \"{resourcePack}\".");
            return;
        }
        AddDefinition(p, sound);
        messageBus.Publish(new ResourceMessage(this, p));
    }

    /// <summary>Loads the wanted clips, one after the other, beside the frames.</summary>
    public IEnumerator OnAssetBundleLoaded(SoundStore bundle, string resourcePack)
    {
        if (!requested.TryGetValue(resourcePack, out var names)) yield break;
        while (names.Count > 0)
        {
            var name = names.First();
            var making = Chores.Run(() => bundle.Load(name));
            yield return Wait.Until(() => making.IsCompleted);
            if (making.IsFaulted) Logger.Log($"The sound \"{name}\" can't be made: {making.Exception!.InnerException}", LogLevel.Warning);
            Add(name, making.IsFaulted ? null : making.Result, resourcePack);
        }
    }
}
