/*
 * Gives its members the lower-case names that JSON-RPC 2.0 demands, and carries the parameters by
 * position.
 */
using System.Runtime.Serialization;

namespace Halvorn.Core.WebServices;

/// <summary>The body of a JSON-RPC 2.0 request.</summary>
[DataContract]
public sealed class JsonRpcCall
{
    [DataMember(Name = "jsonrpc", Order = 0)]
    public string JsonRpc { get; set; } = "2.0";

    [DataMember(Name = "method", Order = 1)]
    public string? Method { get; set; }

    [DataMember(Name = "params", Order = 2)]
    public object?[] Params { get; set; } = [];

    /// <summary>
    /// Without an id, the server would take the request for a notification and send no reply.
    /// </summary>
    [DataMember(Name = "id", Order = 3)]
    public int Id { get; set; }
}
