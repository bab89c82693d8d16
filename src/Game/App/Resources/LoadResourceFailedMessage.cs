using Halvorn.Core.Messages;
using Halvorn.Core.Resources;

namespace Halvorn.Fennic.App.Resources;

/// <summary>A resource won't come in this run.</summary>
public sealed class LoadResourceFailedMessage(object sender, ResourceDefinition resourceDef) : MessageBase(sender)
{
    public ResourceDefinition ResourceDef => resourceDef;
}
