namespace BrassKey.Game.Case.Engine.Adapter;

/// <summary>Hands things of a scene to the case's script.</summary>
[TemplateKey("helper")]
public sealed class HelperCtrl : MonoCtrlBase
{
    /// <summary>Only once in a panel.</summary>
    [Authored] public int ID { get; set; }
    [Authored] public List<Entity> groups { get; set; } = [];

    public Entity? GetEntity(string key) => groups.Find(entity => entity.key == key);
}
