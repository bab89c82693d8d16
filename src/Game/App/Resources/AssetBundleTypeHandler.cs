using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;

namespace Halvorn.Fennic.App.Resources;

/// <summary>The base for those who take a pack apart by themselves.</summary>
public abstract class AssetBundleTypeHandler : IResourceTypeHandler
{
    public IEnumerator Handle(ResourceDefinition definition, object data) => ProcessAssetBundle(definition, (Bundle)data);

    /// <summary>A routine. The pack is closed when it ends.</summary>
    protected abstract IEnumerator ProcessAssetBundle(ResourceDefinition definition, Bundle bundle);
}
