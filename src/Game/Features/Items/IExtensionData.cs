namespace Halvorn.Fennic.Features.Items;

/// <summary>Something about a template that only some features know.</summary>
public interface IExtensionData;
