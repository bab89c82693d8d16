using System.Text.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// What the client posts for one call. The first parameter is the message's name, "msg_" or "r_msg_" with its id; the others are the
/// call's.
/// </summary>
internal sealed record Envelope(string Source, string Method, JsonElement Params, int Id);
