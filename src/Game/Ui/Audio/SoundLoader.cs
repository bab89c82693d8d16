using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Logging;
using Halvorn.Core.Resources;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>
/// Brings sounds that are made from recipes, beside the frames. A bundle brings the recipes, of which the long sounds are made one by one;
/// anything else brings all effects.
/// </summary>
public sealed class SoundLoader(ICoroutineStarter routines) : IResourceLoader
{
    private static readonly Lazy<SoundBook> Book = new(() => new("sounds"));
    private static readonly Lazy<Sound[]> Effects = new(() => [.. Book.Value.Effects.Keys.AsParallel().Select(Book.Value.Make).OfType<Sound>()]);

    public void LoadResource(ResourceDefinition definition)
    {
        definition.State = ResourceState.Loading;
        routines.StartCoroutine(Load(definition));
    }

    private static IEnumerator Load(ResourceDefinition definition)
    {
        var making = Task.Run(() => definition.IsAssetBundle ? (object)Book.Value : Effects.Value);
        yield return Wait.Until(() => making.IsCompleted);
        if (making.IsFaulted)
        {
            Logger.Log($"No sounds could be made: {making.Exception!.InnerException}", LogLevel.Warning);
            definition.State = ResourceState.Failed;
            yield break;
        }
        yield return definition.TypeHandler!.Handle(definition, making.Result);
        definition.State = definition.IsAssetBundle ? ResourceState.LoadedUnloaded : ResourceState.Loaded;
    }
}
