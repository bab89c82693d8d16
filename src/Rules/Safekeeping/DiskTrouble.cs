namespace Halvorn.Fennic.Rules.Safekeeping;

/// <summary>Why a zoo can't be stored. Each is the key of the text that tells the player.</summary>
public static class DiskTrouble
{
    /// <summary>The HTTP status of an answer that is one of the keys. Nothing of the message has been carried out.</summary>
    public const int Status = 507;

    public const string Full = "error_notification_low_on_disk_space", Unwritable = "error_disk_unwritable";
}
