using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Ties somebody who works in the park to what the server stores of him.</summary>
public sealed class EmployeeDataProvider(VOEmployeeTemplate template, VOEmployee data) : IGameEntityModule, ITemplateNameProviderModule
{
    public GameEntity Owner { get; set; } = null!;
    public VOEmployeeTemplate Template => template;
    public VOEmployee Data => data;
    public string TemplateName => data.TemplateId;
    public bool IsZookeeper => TemplateName == "employee_zookeeper";

    public GameEntityType GameEntityType => GameEntityTypeZaz.EMPLOYEES;

    /// <summary>He is on an errand, and takes no other.</summary>
    public bool IsBusy { get; set; }
}
