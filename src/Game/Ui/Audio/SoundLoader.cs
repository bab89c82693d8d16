/*
 * Turns a resource definition into sounds in a coroutine that waits for background work and then
 * passes the result to the definition's type handler. For a bundle the result is the SoundStore
 * itself, for anything else an array of all its effects. The state goes from Loading to its final
 * value, which tells the outcome.
 */
using System.Collections;
using Halvorn.Core.Logging;
using Halvorn.Core.Resources;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>
/// Brings sounds that are made from recipes, beside the frames. A bundle brings the store, from which the long sounds are taken one by one;
/// anything else brings all effects.
/// </summary>
public sealed class SoundLoader(ICoroutineStarter routines) : IResourceLoader
{
    private static readonly Lazy<SoundBook> Book = new(() => new("sounds"));
    /// <summary>
    /// Static, so that all loaders share one run and later requests await the same task.
    /// </summary>
    private static Task<Sound[]>? effects;

    private readonly Lazy<SoundStore> store = Open(World.Current.System<Folders>());

    public void LoadResource(ResourceDefinition definition)
    {
        definition.State = ResourceState.Loading;
        routines.StartCoroutine(Load(definition));
    }

    private IEnumerator Load(ResourceDefinition definition)
    {
        if (!definition.IsAssetBundle) effects ??= Chores.Run(LoadEffects);
        // The store is first opened inside the chore, so that the frame doesn't wait for it.
        var making = Chores.Run(async () => definition.IsAssetBundle ? (object)store.Value : await effects!);
        yield return Wait.Until(() => making.IsCompleted);
        // Checked before Result is read, which would throw here. The handler isn't called after a
        // failure.
        if (making.IsFaulted)
        {
            Logger.Log($"No sounds could be made: {making.Exception!.InnerException}", LogLevel.Warning);
            definition.State = ResourceState.Failed;
            yield break;
        }
        // The state changes only once the handler has finished, so the clips have been handed over
        // by then.
        yield return definition.TypeHandler!.Handle(definition, making.Result);
        definition.State = definition.IsAssetBundle ? ResourceState.LoadedUnloaded : ResourceState.Loaded;
    }

    private async Task<Sound[]> LoadEffects()
    {
        var loaded = await Task.WhenAll(store.Value.Effects.Select(name => Chores.Run(() => store.Value.Load(name))));
        // Leaves out names for which the store gave no sound.
        return [.. loaded.OfType<Sound>()];
    }

    private static Lazy<SoundStore> Open(Folders folders) =>
        new(() => new(Book.Value, Path.Combine(folders.Shared ?? folders.Cache, "Sounds")));
}
