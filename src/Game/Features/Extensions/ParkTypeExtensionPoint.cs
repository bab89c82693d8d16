using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>Says what marks land for sale in one kind of park.</summary>
public sealed class ParkTypeExtensionPoint : Component
{
    public Template PointTemplate = null!;

    public ParkType Type { get; set; }
}
