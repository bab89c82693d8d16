namespace Halvorn.Fennic.Server.Features.Upgrades;

/// <summary>Something in a park that is raised stage by stage.</summary>
internal interface IUpgraded
{
    string TemplateId { get; }

    /// <summary>The finished ones too.</summary>
    List<Upgrade> Upgrades { get; }

    int UpgradeStage { get; set; }
}
