using Halvorn.Engine.Scene;

namespace Marvet.Services.AccountDeletion;

/// <summary>Keeps the player from the game from the question whether his account is to be deleted to the answer how it went.</summary>
public sealed class UserAccountDeletionParentCanvas : Component
{
    /// <summary>Where the popups are put.</summary>
    public SceneObject Container = null!;
}
