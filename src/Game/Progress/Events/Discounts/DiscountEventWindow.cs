using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>Lists what an event makes cheaper.</summary>
public sealed class DiscountEventWindow : EventWindow<DiscountEventWindowAction>
{
    public ListConfig DiscountsConfig = null!;

    protected override DiscountEvent Event => WindowAction!.CurrentEvent;

    protected override void Init()
    {
        base.Init();
        DiscountsConfig.Show(
            Event.GetDiscountsOfType<IEventDiscount>().Select(static discount => new EventDiscountData(discount)),
            static (EventDiscountViewModel row, EventDiscountData data) => row.Data = data);
        // A click on a row may lead to something in the park.
        ListenTo<FocusMessage>(_ => OnCloseClicked());
    }
}
