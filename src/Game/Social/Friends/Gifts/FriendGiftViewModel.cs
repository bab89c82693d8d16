using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>A present: what it is, how rare, and who has sent it.</summary>
public sealed class FriendGiftViewModel : ViewModelBehavior
{
    public ProductViewModel CardView = null!;
    public Text Name = null!;

    /// <summary>Without one, the card is hidden.</summary>
    public FriendGift? Gift
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        Object.ActiveSelf = Gift is not null;
        CardView.Template = Gift?.Product;
        Name.Content = Gift?.UserName ?? "";
        Name.Object.ActiveSelf = Name.Content != "";
    }

    /// <summary>Only who offers a choice has an ear for it.</summary>
    [Operation]
    public void OnClick() => Object.Call(nameof(ChooseFriendGiftNotification.ProductSelected), this);
}
