/*
 * Puts a photo button into a context menu; a click only publishes PhotoModeMessage, on which
 * PhotoShareUi clears the screen and starts its input mode.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>Offers a photo of the park in somebody's menu.</summary>
public class PhotoShareModule(IMessageBus messageBus, IUnlockManager unlockManager) : IGameEntityModule, IContextMenuButtonProvider
{
    public GameEntity Owner { get; set; } = null!;

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        // Checked whenever the sequence is enumerated, not when the method is called; while the
        // feature is locked the result is empty, never null.
        if (!unlockManager.IsFeatureUnlocked(UnlockableFeature.PhotoShare)) yield break;
        yield return new()
        {
            Icon = Icons.PHOTO, ToolTip = Loca.Get("advisor_context_tt_photo"),
            ClickDelegate = _ => messageBus.Publish(new PhotoModeMessage(this)),
        };
    }
}
