using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Shows a tip, and closes only on its last page. Before that, Escape leads on like the button.</summary>
public class TipNotification : AbstractNotification<TipNotificationData>
{
    public TipPopUp Pages = null!;
    public SceneObject NextButton = null!, CloseButton = null!;

    [Operation]
    public void OnNextClicked() => Pages.SwipeListConfig.DataProvider?.NextPage();

    protected override void OnAwake()
    {
        base.OnAwake();
        Pages.SwipeListConfig.PagesChanged += OfferToClose;
        Frame.KeptOpen += OnNextClicked;
    }

    protected override void ProcessData(TipNotificationData data)
    {
        Pages.Show(data.Tip);
        OfferToClose();
    }

    /// <summary>Also when it was taken from the screen: the tips behind it must not wait for ever.</summary>
    protected override void DeInit()
    {
        base.DeInit();
        Services.GetService<ITipManager>().TipRead(Data.Tip);
    }

    private void OfferToClose()
    {
        Frame.Closable = CloseButton.ActiveSelf = Data.MayUseCloseButton = Pages.IsOnLastPage;
        NextButton.ActiveSelf = !Pages.IsOnLastPage;
    }
}
