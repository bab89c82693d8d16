using System.Collections;

namespace Halvorn.Core.Resources;

/// <summary>Makes something useful of the data of one type of resource.</summary>
public interface IResourceTypeHandler
{
    /// <summary>A routine that does it, over as many frames as it takes.</summary>
    IEnumerator Handle(ResourceDefinition definition, object data);
}
