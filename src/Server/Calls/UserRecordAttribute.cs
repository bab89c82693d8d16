namespace Halvorn.Fennic.Server.Calls;

/// <summary>Gives one key of the user record, which the client reads after each login. Null leaves the key out.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class UserRecordAttribute(string? key = null) : Attribute
{
    public string? Key => key;
}
