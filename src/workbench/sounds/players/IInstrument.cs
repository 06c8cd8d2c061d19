namespace BrassKey.Workbench.Sounds.Players;

internal interface IInstrument
{
    /// <summary>One note, mono, with all that rings after its written length.</summary>
    float[] Play(int pitch, double seconds, double force, Random random);
}
