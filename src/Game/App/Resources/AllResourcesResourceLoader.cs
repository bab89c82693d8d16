using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Loads all files of a folder that has come with the game, each with its path.</summary>
public sealed class AllResourcesResourceLoader : Component, IResourceLoader
{
    public bool Loading { get; private set; }

    /// <summary>In percent. There is nothing between the beginning and the end.</summary>
    public int Progress { get; private set; }

    public void LoadResource(ResourceDefinition definition) => StartRoutine(Load(definition));

    private IEnumerator Load(ResourceDefinition definition)
    {
        (Loading, Progress) = (true, 0);
        yield return ResourceHandling.Handle(
            definition, BuiltIn.In(definition.Location).ToDictionary(static path => path, static path => BuiltIn.Bytes(path)!));
        (Loading, Progress) = (false, 100);
    }
}
