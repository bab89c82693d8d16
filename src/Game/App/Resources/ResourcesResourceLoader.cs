using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Loads a file that has come with the game.</summary>
public sealed class ResourcesResourceLoader : Component, IResourceLoader
{
    public void LoadResource(ResourceDefinition definition)
    {
        if (BuiltIn.Bytes(definition.Location) is { } file)
            StartRoutine(ResourceHandling.Handle(definition, definition.IsAssetBundle ? new Bundle(file) : file));
        else
        {
            Log.Missing($"The file \"{definition.Location}\" is missing.");
            definition.State = ResourceState.Failed;
        }
    }
}
