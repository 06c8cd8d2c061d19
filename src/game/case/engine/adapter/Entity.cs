namespace BrassKey.Game.Case.Engine.Adapter;

/// <summary>Things of a scene that the case's script knows by one name.</summary>
public sealed class Entity
{
    public string key = "";
    public AnyReference[] paramMonoObj = [];
}
