using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Marks the part of a layout with which another patient is asked for.</summary>
public class RerollRehabAnimal : Component;
