using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Waste;

/// <summary>Lets a visitor carry one piece of litter, and say so in a bubble.</summary>
public class VisitorWasteModule(IWasteManager wasteManager, PinModule pinModule) : IGameEntityModule, IPinActionHandler, IDisposable
{
    private readonly PinConfig wasteBubble =
        new("waste_bubble", PinBaseType.VisitorWastePin) { IconName = Icons.WASTE, RemoveOnClick = false };

    private bool hasWaste;

    public virtual GameEntity Owner { get; set; } = null!;

    public bool HasWaste() => hasWaste;

    /// <summary>With empty hands he takes a piece, if there is one.</summary>
    /// <param name="isNew">His hands were empty.</param>
    public bool HasWaste(out bool isNew)
    {
        isNew = !hasWaste;
        if (isNew) RequestWaste();
        return hasWaste;
    }

    /// <summary>On the path or into a bin.</summary>
    public void WasteDropped()
    {
        pinModule.HidePin(wasteBubble);
        LetGo();
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config != wasteBubble) return;

        ServiceLocator.GetService<IMessageBus>().Show(
            new ShowTextMessage(this, Loca.Get("popup_visitor_waste_text"), Loca.Get("popup_visitor_waste_title"), config.IconName));
    }

    public virtual void Dispose() => LetGo();

    private void RequestWaste()
    {
        hasWaste = wasteManager.HasWaste();
        if (!hasWaste) return;

        wasteManager.ReserveWaste();
        if (!ServiceLocator.GetService<ISettingsManager>().Settings.HideVisitorBubbles) pinModule.ShowPin(wasteBubble);
    }

    private void LetGo()
    {
        if (hasWaste) wasteManager.FreeReservedWaste();
        hasWaste = false;
    }
}
