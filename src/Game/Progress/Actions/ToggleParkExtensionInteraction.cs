using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Extensions;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Keeps the player from buying land, or lets him again.</summary>
public class ToggleParkExtensionInteraction : VOAction
{
    public bool Enable { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IExtensionManager>().Enabled = Enable;
}
