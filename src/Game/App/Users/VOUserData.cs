using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Users;

/// <summary>A player in the list that developers can ask for.</summary>
public sealed record VOUserData([property: JsonProperty("user_id")] string UserId, string Username, string UUid);
