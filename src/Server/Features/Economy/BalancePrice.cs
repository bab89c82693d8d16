using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Server.Features.Economy;

/// <summary>An amount of one currency.</summary>
internal sealed record BalancePrice([property: JsonPropertyName("price")] long Amount, Currency Currency = Currency.Default) : Price;
