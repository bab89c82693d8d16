using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Users;

/// <summary>Whether the account is gone.</summary>
public sealed class ZazUserAccountDeletionResponse
{
    [JsonProperty("success")]
    public bool Success { get; set; }
}
