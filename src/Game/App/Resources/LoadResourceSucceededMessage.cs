using Halvorn.Core.Messages;
using Halvorn.Core.Resources;

namespace Halvorn.Fennic.App.Resources;

/// <summary>A resource has been downloaded, and what was wanted of it can be used.</summary>
public sealed class LoadResourceSucceededMessage(object sender, ResourceDefinition resourceDef) : MessageBase(sender)
{
    public ResourceDefinition ResourceDef => resourceDef;
}
