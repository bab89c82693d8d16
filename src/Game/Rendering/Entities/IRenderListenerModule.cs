namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>A module that works with what is seen of its entity.</summary>
public interface IRenderListenerModule
{
    /// <summary>A part of it stands in the park. It may have several.</summary>
    void OnRendererInit();

    /// <summary>All parts go: the entity leaves, or others take their place.</summary>
    void OnRendererDeInit();
}
