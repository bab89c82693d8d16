/*
 * Makes a collection available through its manager and reports which one it was.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Collections;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Opens a collection to the player.</summary>
public class UnlockProductCollectionAction : VOAction
{
    [TypeConverter(typeof(ProductCollectionConverter))]
    public string CollectionId { get; set; } = "";

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IProductCollectionManager>().MakeCollectionAvailable(CollectionId);

    /// <summary>
    /// Comes from the setting, not from a result, so it is the same before and after Execute.
    /// </summary>
    protected override void AddParams(Dictionary<string, object?> backendParams) => backendParams["collection_id"] = CollectionId;
}
