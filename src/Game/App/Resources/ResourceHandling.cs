using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Hands loaded data to those who make something of it.</summary>
internal static class ResourceHandling
{
    /// <summary>A pack is closed afterwards. What can't be used has failed, and the game goes on without it.</summary>
    public static IEnumerator Handle(ResourceDefinition definition, object data)
    {
        definition.State = ResourceState.Loaded;
        yield return Guard(definition, definition.TypeHandler!.Handle(definition, data));
        if (data is not Bundle pack) yield break;
        pack.Dispose();
        if (definition.State == ResourceState.Loaded) definition.State = ResourceState.LoadedUnloaded;
    }

    private static IEnumerator Guard(ResourceDefinition definition, IEnumerator steps)
    {
        while (true)
        {
            try
            {
                if (!steps.MoveNext()) yield break;
            }
            catch (Exception error)
            {
                Log.Warning($"\"{definition.Name}\" can't be used: {error.Message}");
                definition.State = ResourceState.Failed;
                yield break;
            }
            yield return steps.Current is IEnumerator nested ? Guard(definition, nested) : steps.Current;
        }
    }
}
