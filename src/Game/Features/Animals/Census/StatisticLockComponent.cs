using Halvorn.Core.DataBinding;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>The sign on a missing animal that can't simply be bought.</summary>
public class StatisticLockComponent : Component, IViewModel
{
    public Image LockImage = null!;
    public Text Level = null!;
    public SceneObject QuestbookIcon = null!;

    /// <param name="reason">Most have no sign.</param>
    /// <param name="level">Shown if that is what the player lacks.</param>
    public void Refresh(AnimalLockReason reason, int level)
    {
        var sign = reason switch
        {
            AnimalLockReason.HigherLevel or AnimalLockReason.Quest => "lock",
            AnimalLockReason.Event => "event",
            AnimalLockReason.Booster => "card-pack",
            AnimalLockReason.VIP => "diamond",
            _ => "",
        };
        (Object.ActiveSelf, LockImage.Icon, Level.Content) = (sign != "", sign, $"{level}");
        (Level.Object.ActiveSelf, QuestbookIcon.ActiveSelf) = (reason == AnimalLockReason.HigherLevel, reason == AnimalLockReason.Quest);
    }
}
