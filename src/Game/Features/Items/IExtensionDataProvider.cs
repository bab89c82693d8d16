using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Fennic.Features.Items;

/// <summary>A template to which features add what they know about it.</summary>
public interface IExtensionDataProvider
{
    bool HasExtensionData<TData>([NotNullWhen(true)] out TData? data) where TData : class;

    bool HasExtensionData<TData>() where TData : class;

    /// <summary>The first of this type, which may be an interface.</summary>
    TData? GetExtensionData<TData>() where TData : class;
}
