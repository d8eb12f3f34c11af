/*
 * Checks that AudioClip.Read gives the same tone for five WAV codings, and that damaged WAV or Ogg
 * bytes either give a clip with frames or throw InvalidDataException, with no other exception let
 * through.
 */
using Engine.Audio;

namespace Tests;

public sealed class SoundFileTests
{
    [Theory]
    [InlineData("pcm_u8")]
    [InlineData("pcm_s16le")]
    [InlineData("pcm_s24le")]
    [InlineData("pcm_s32le")]
    [InlineData("pcm_f32le")]
    public void EveryKindOfWaveGivesTheSameTone(string coding)
    {
        AudioClip clip = AudioClip.Read(coding, SampleSounds.Wave(coding));
        float[] samples = new float[400];
        // 0.2 s at 22050 Hz are 4410 frames. Reading from frame 4210 leaves 200 frames, which in
        // stereo are 400 samples.
        Assert.Equal((2, 22050, 4410, 400), (clip.Channels, clip.Frequency, clip.Frames, clip.ReadSamples(samples, 4210)));
        Assert.InRange(samples.Max(), 0.07, 0.13);
        Assert.Equal(0, clip.ReadSamples(samples, 4410));
    }

    [Fact]
    public void BrokenFilesEndInAClearError()
    {
        var random = new Random(7);
        foreach (byte[] good in (byte[][])[SampleSounds.Wave("pcm_s16le"), SampleSounds.Ogg(1)])
        {
            for (int round = 0; round < 300; round++)
            {
                // Cuts the file at a random length, possibly 0, then overwrites up to eight bytes
                // among the first 200, where the headers lie.
                byte[] bad = good[..random.Next(good.Length)];
                for (int i = 0; i < 8 && bad.Length > 0; i++)
                    bad[random.Next(Math.Min(bad.Length, 200))] = (byte)random.Next(256);
                try
                {
                    Assert.InRange(AudioClip.Read("bad", bad).Frames, 1, int.MaxValue);
                }
                catch (InvalidDataException)
                {
                }
            }
        }
    }
}
