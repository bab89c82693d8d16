/*
 * Holds one message as Newtonsoft.Json reads it; a text that is left out stays empty instead of
 * null.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <inheritdoc cref="IFriendMessage"/>
public sealed class VOMessage : IFriendMessage
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = "";

    public MongoId Sender { get; set; } = "";
    public EpochTime Created { get; set; } = new(0L);
    public string Message { get; set; } = "";
}
