using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Npcs;

/// <summary>A guest who has been in a park before, with how many gifts he has brought.</summary>
internal sealed record NPCUserProductInfo(string? Name, int Level, int RewardAmount) : ProductInfo;
