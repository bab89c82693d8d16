using System.Collections;
using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Tells the publisher which advertisement has brought the player.</summary>
public sealed class ZodUrovurOrodera : IService
{
    /// <summary>A routine that ends its work before a restart.</summary>
    public IEnumerator Deinitialize()
    {
        yield break;
    }
}
