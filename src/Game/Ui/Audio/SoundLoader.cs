using System.Collections;
using Halvorn.Core.Logging;
using Halvorn.Core.Resources;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>
/// Brings sounds that are made from recipes, beside the frames. A bundle brings the recipes, of which the long sounds are made one by one;
/// anything else brings all effects.
/// </summary>
public sealed class SoundLoader(ICoroutineStarter routines) : IResourceLoader
{
    private static readonly Lazy<SoundBook> Book = new(() => new("sounds"));
    private static Task<Sound[]>? effects;

    public void LoadResource(ResourceDefinition definition)
    {
        definition.State = ResourceState.Loading;
        routines.StartCoroutine(Load(definition));
    }

    private static IEnumerator Load(ResourceDefinition definition)
    {
        var folder = World.Current.System<Folders>().Shared;
        if (!definition.IsAssetBundle) effects ??= Chores.Run(() => MakeEffects(folder));
        var making = Chores.Run(async () => definition.IsAssetBundle ? (object)Book.Value : await effects!);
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

    private static async Task<Sound[]> MakeEffects(string? folder)
    {
        var made = await Task.WhenAll(Book.Value.Effects.Keys.Select(name => Chores.Run(() => Book.Value.Load(name, folder))));
        return [.. made.OfType<Sound>()];
    }
}
