/*
 * Chooses by the runtime type of the data how clips reach the repository, and ignores any other
 * type. Each clip added is announced by a message, on which SoundManager plays the requests
 * waiting for it.
 */
using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Audio;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Brings loaded clips into the repository: from a store only those that are wanted, otherwise all.</summary>
public sealed class SoundResourceTypeHandler(SoundRepository repository) : IResourceTypeHandler
{
    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        switch (data)
        {
            case SoundStore store:
                // Ends only when no wanted name is left for this pack, including names requested
                // meanwhile.
                yield return repository.OnAssetBundleLoaded(store, definition.Name);
                break;
            case IEnumerable sequence:
                foreach (var sound in sequence.OfType<Sound>()) repository.Add(sound.Name, sound, definition.Name);
                break;
            case Sound sound:
                repository.Add(sound.Name, sound, definition.Name);
                yield return null;
                break;
        }
    }
}
