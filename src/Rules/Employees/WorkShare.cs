namespace Halvorn.Fennic.Rules.Employees;

/// <summary>
/// What one of several people has done. Lists of it are ready when the player comes back: those of a struct would only be compiled then.
/// </summary>
/// <param name="Person">Which of them, from 0.</param>
/// <param name="Work">What it was.</param>
/// <param name="Xp">What it has brought.</param>
/// <param name="Amount">How often he did it.</param>
public sealed record WorkShare(int Person, EmployeeWorkType Work, int Xp, int Amount);
