using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Loads all files of a folder that has come with the game, each with its path.</summary>
public sealed class AllResourcesResourceLoader : Component, IResourceLoader
{
    public void LoadResource(ResourceDefinition definition) =>
        StartRoutine(ResourceHandling.Handle(
            definition, BuiltIn.In(definition.Location).ToDictionary(static path => path, static path => BuiltIn.Bytes(path)!)));
}
