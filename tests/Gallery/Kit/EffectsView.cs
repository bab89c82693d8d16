/*
 * Toggles a gift between popping in and popping out, once by itself in LateInit and then on each
 * click.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Gallery.Kit;

/// <summary>Lets a gift come and go.</summary>
public sealed class EffectsView : ViewModelBehavior
{
    public AppearingEffects Gift = null!;

    protected override void LateInit() => OnGiftClicked();

    [Operation]
    public void OnGiftClicked()
    {
        // A gift that is still closing counts as gone, so a click brings it back. It isn't
        // destroyed, because the next click needs it.
        if (Gift.Object.ActiveSelf && !Gift.IsClosing) Gift.PopOut(destroyAfterwards: false);
        else Gift.PopIn(animate: true);
    }
}
