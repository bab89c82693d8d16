namespace Halvorn.Fennic.Features.Items;

/// <summary>Something about a product that only some features know.</summary>
public interface IProductTemplateExtension : IExtensionData
{
    IProductTemplate ProductTemplate { get; set; }
}
