using Halvorn.Core.Service;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>Asks about features for code that holds no services.</summary>
public static class UnlockableExtension
{
    public static bool IsUnlocked(this IUnlockable unlockable) =>
        ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(unlockable.Id);
}
