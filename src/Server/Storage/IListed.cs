namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// A document that others than its owner look for: <see cref="Documents.ListingsOf"/> finds and ranks those of its kind without reading
/// them.
/// </summary>
internal interface IListed
{
    Listing Listing { get; }
}
