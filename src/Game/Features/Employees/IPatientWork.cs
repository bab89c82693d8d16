using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A module of somebody in the Animal Hospital that meets a need of a patient, and writes that into his work log.</summary>
public interface IPatientWork
{
    void Satisfy(INeedModule need);
}
