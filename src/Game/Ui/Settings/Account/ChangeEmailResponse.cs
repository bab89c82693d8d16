namespace Halvorn.Fennic.Ui.Settings.Account;

/// <summary>Whether the account has another e-mail address now, and which.</summary>
public sealed class ChangeEmailResponse
{
    public bool Result { get; set; }
    public string? Email { get; set; }
}
