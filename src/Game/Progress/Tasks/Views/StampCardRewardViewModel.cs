/*
 * Fills its title and the portrait of the master builder once, in Init, so ProviderVariation has
 * to be set before that; a layout may leave out either widget.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Tasks.Views;

/// <summary>The master builder hands over a new stamp.</summary>
public sealed class StampCardRewardViewModel : ViewModelBehavior
{
    public Text? RewardTitle;
    public Image? ProviderIcon;

    public CharVariation ProviderVariation { get; set; }

    protected override void Init()
    {
        base.Init();
        RewardTitle?.Content = Loca.Get("popup_pma_stamps_new_stamp_coin_text");
        ProviderIcon?.ShowIcon(TaskProvider.Master.Portrait(ProviderVariation));
    }
}
