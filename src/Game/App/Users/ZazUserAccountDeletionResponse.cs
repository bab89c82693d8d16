namespace Halvorn.Fennic.App.Users;

/// <summary>Whether the account is gone.</summary>
public sealed class ZazUserAccountDeletionResponse
{
    public bool Success { get; set; }
}
