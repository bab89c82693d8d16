using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>A tile of a path or square.</summary>
public sealed class VOGround : VOParkObject
{
    public string ground_id { get; set; } = "";

    public override string TemplateId { get => ground_id; set => ground_id = value; }
}
