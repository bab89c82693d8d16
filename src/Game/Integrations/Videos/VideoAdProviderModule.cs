/*
 * Ties a building's pin to the video infos: the pin is there only while a video is available,
 * whereas the menu button is always offered. Both lead to the manager's overview. The constructor
 * subscribes to the infos, and Dispose has to be called to end that.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Lets a building offer the daily videos, by a pin and in its menu.</summary>
public class VideoAdProviderModule : IPinActionHandler, IContextMenuButtonProvider, IContextMenuProvider, IDisposable
{
    private const string FastForward = "icon_fast_forward";

    private readonly PinConfig adPin = new("show_ad_pin", PinBaseType.GreenPin) { IconName = FastForward, RemoveOnClick = false };
    private readonly IAdsManager manager;
    /// <summary>
    /// Kept from construction, so that Dispose unsubscribes from the very object that the
    /// constructor subscribed to.
    /// </summary>
    private readonly IUserAdInfos adInfos;
    private readonly PinModule pinModule;

    public VideoAdProviderModule(IAdsManager manager, PinModule pinModule)
    {
        (this.manager, adInfos, this.pinModule) = (manager, manager.AdInfos, pinModule);
        adInfos.EventVideosChanged += UpdatePin;
        // The event tells only of later changes, so the first state has to be fetched here.
        UpdatePin();
    }

    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(BuildingContextMenu);

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config == adPin) manager.ShowAdsOverview();
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig() =>
        [new() { Icon = FastForward, ToolTip = Loca.Get("tt_show_window_ads"), ClickDelegate = _ => manager.ShowAdsOverview() }];

    /// <summary>
    /// Without this the infos would go on holding the module and calling its UpdatePin.
    /// </summary>
    public virtual void Dispose() => adInfos.EventVideosChanged -= UpdatePin;

    private void UpdatePin()
    {
        if (adInfos.AdAvailable) pinModule.ShowPin(adPin);
        else pinModule.HidePin(adPin);
    }
}
