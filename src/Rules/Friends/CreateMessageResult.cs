namespace Halvorn.Fennic.Rules.Friends;

/// <summary>What has become of a message to another player.</summary>
public enum CreateMessageResult
{
    SUCCESS = 1,
    ERROR_UNKNOWN_RECIPIENT = 2,
    ERROR_DEACTIVATED = 3,
    ERROR_BLOCKED = 4,
    ERROR_CONNECTION_FAULT = 5,

    /// <summary>Too many in a short time.</summary>
    ERROR_SPAM = 6,

    /// <summary>The same as the one before.</summary>
    ERROR_DOUBLE = 7,

    ERROR_IGNORE = 8,
}
