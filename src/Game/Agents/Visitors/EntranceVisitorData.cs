using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>A newcomer who waits to walk in.</summary>
public readonly record struct EntranceVisitorData(float TicketPrice, GameEntity TicketOffice);
