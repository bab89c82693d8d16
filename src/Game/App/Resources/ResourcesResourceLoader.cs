/*
 * Reads a file through Chores and waits for it in a routine. The bytes, wrapped in a Bundle if the
 * definition is a pack, then go to ResourceHandling, which sets the state that follows. The
 * outcome shows in definition.State; no success or failure message is published here.
 */
using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Loads a file that has come with the game, while the frames go on.</summary>
public sealed class ResourcesResourceLoader : Component, IResourceLoader
{
    public void LoadResource(ResourceDefinition definition)
    {
        definition.State = ResourceState.Loading;
        StartRoutine(Load(definition, definition.Location.Replace("{0}", WWWResourceLoader.Platform)));
    }

    private static IEnumerator Load(ResourceDefinition definition, string location)
    {
        var reading = Chores.Run(() => BuiltIn.Bytes(location));
        yield return Wait.Until(() => reading.IsCompleted);
        // A read that threw and one that gave null both end in the Failed branch.
        if (reading is { IsCompletedSuccessfully: true, Result: { } file })
            yield return ResourceHandling.Handle(definition, definition.IsAssetBundle ? new Bundle(file) : file);
        else
        {
            Log.Warning($"The file \"{location}\" is missing.");
            definition.State = ResourceState.Failed;
        }
    }
}
