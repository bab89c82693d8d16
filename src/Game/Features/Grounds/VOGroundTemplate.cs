using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>A sort of path.</summary>
public sealed class VOGroundTemplate : VOParkObjectTemplate;
