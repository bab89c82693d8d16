using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Grounds;

/// <summary>A tile of a path.</summary>
internal sealed class Ground : ParkObject
{
    public string GroundId { get; set; } = "";

    public override string TemplateId { get => GroundId; set => GroundId = value; }
}
