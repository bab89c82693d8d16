using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Items;

/// <summary>A feature that reads its own part of what the server says about a product.</summary>
public interface IProductTemplateExtender
{
    /// <param name="template">The product.</param>
    /// <param name="raw">All members that the product itself doesn't know.</param>
    /// <returns>None if the product has nothing to do with the feature.</returns>
    IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw);
}
