using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Users;

/// <summary>A player in the list that developers can ask for.</summary>
public sealed record VOUserData(string UserId, string Username, [property: JsonProperty("uuid")] string UUid);
