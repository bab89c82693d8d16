/*
 * Keeps the pieces of extra data of an object and finds them by type, which may also be a base
 * class or an interface. Where several fit, the one added first is found.
 */
using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc/>
public abstract class AbstractExtensionDataProvider<T> : IExtensionDataProvider where T : class, IExtensionData
{
    private readonly List<T> data = [];

    public bool HasExtensionData<TData>([NotNullWhen(true)] out TData? data) where TData : class =>
        (data = GetExtensionData<TData>()) is not null;

    public bool HasExtensionData<TData>() where TData : class => GetExtensionData<TData>() is not null;

    public TData? GetExtensionData<TData>() where TData : class => data.OfType<TData>().FirstOrDefault();

    public virtual void AddExtensionData(T piece)
    {
        // Refuses a piece equal to one that is there, not a second piece of the same type.
        if (data.Contains(piece)) throw new ArgumentException($"already added extension data of type: {piece.GetType()}");
        data.Add(piece);
    }
}
