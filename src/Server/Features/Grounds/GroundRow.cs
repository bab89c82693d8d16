using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Grounds;

/// <summary>A kind of path in the table "paths".</summary>
internal sealed record GroundRow(string Id) : IObjectTemplate;
